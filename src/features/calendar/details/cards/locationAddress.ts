import { GOOGLE_MAPS_URL_FOR_SEARCH } from '@/core/config/constants';
import { isWebAddress } from '@/core/texts/validation';

/** Where a place leads that somebody has written: a page as it is, anything else on a map. */
export const locationAddress = (location: string): string =>
  isWebAddress(location.trim())
    ? location.trim()
    : `${GOOGLE_MAPS_URL_FOR_SEARCH}${encodeURIComponent(location)}`;
