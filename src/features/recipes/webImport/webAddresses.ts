import { SEARCH_HOST } from '@/core/config/constants';
import { findWebAddress } from '@/core/texts/textLinks';

/** An address as the bar shows it. */
export const shortAddress = (address: string): string => address.replace(/https?:\/\/(?:www.)?/, '');

export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

/** The pages of the search service hold no recipes, only the ways to them. */
export const isSearchPage = (address: string): boolean =>
  address.startsWith(`${SEARCH_HOST}/search`) || new URL(address).hostname.includes('google');

/** Where a text of the address bar leads: to the link in it, or to a search. Nothing for what isn't of the web. */
export function destinationOf(text: string): string | undefined {
  if (!text.trim() || /^(?!https?:)[a-z][a-z\d+.-]*:(?:\/|[a-z])/i.test(text.trim())) return undefined;
  return findWebAddress(text) ?? `${SEARCH_HOST}/search?q=${encodeURIComponent(`${text} recipes`)}`;
}
