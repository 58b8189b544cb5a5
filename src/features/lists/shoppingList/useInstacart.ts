import { GROCERY_HOST, HOST, PROXY_HOST } from '@/core/config/constants';
import { authenticatedPost } from '@/core/data/authenticatedFetch';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import type { ListRecord } from '@/features/tools/listRecord';
import { partnerRequest, proxyRequest } from './orderRequests';

const AFFILIATE =
  '&utm_source=instacart_growth_partnerships&utm_medium=partner_recipe_unknow&aff_id=3974&offer_id=1&affiliate_platform=recipe_widget';

async function readUrl(response: Response, field: string): Promise<string> {
  if (!response.ok) throw new Error(`[${response.status}] ${response.statusText}`);
  const answer = (await response.json()) as Record<string, unknown> | null;
  const url = answer?.[field];
  if (typeof url !== 'string' || !url) throw new Error('The answer names no page');
  return url;
}

const track = (title: string | null | undefined, itemsCount: number, itemsUrl: string) =>
  Analytics.track('instacart', { title, itemsCount, itemsUrl });

/** The address of a page on which the open items can be ordered; nothing when it can't be had. */
async function getShoppingListUrl(list: ListRecord): Promise<string | undefined> {
  try {
    const request = proxyRequest(list);
    const response = await authenticatedPost(`${PROXY_HOST}/instacart/shoppinglist`, request);
    const url = await readUrl(response, 'products_link_url');
    track(list.name, request.line_items.length, url);
    return `${url}?${AFFILIATE}`;
  } catch {
    return getLegacyShoppingListUrl(list);
  }
}

async function getLegacyShoppingListUrl(list: ListRecord): Promise<string | undefined> {
  try {
    const request = partnerRequest(list);
    const address = `${GROCERY_HOST}/v3/partner_recipe`;
    // A partner isn't told who is signed in.
    const response = await (GROCERY_HOST === HOST
      ? authenticatedPost(address, request)
      : fetch(address, {
          method: 'POST',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify(request),
        }));
    const url = await readUrl(response, 'url');
    track(list.name, request.ingredients.length, url);
    return `${url}${AFFILIATE}`;
  } catch (error) {
    console.warn('No order page', error);
    sendError(error);
    return undefined;
  }
}

export const useInstacart = () => ({ getShoppingListUrl });
