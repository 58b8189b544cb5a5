import { PROXY_HOST } from '@/core/config/constants';
import { authenticatedFetch } from '@/core/data/authenticatedFetch';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { canReadOtherSites } from '@/platform/network/canReadOtherSites';

type FetchedPage = [text: string, isFromProxy: boolean] | [text: undefined, isFromProxy: undefined];

const headers = {
  'User-Agent': 'Mozilla/5.0 (Windows NT 6.2; WOW64; rv:28.0) Gecko/20100101 Firefox/28.0)',
};

export const IMPORT_ERROR = "We've encountered an issue trying to import this recipe";

export const askProxy = (address: string): Promise<Response> =>
  authenticatedFetch(`${PROXY_HOST}/raw?url=${encodeURIComponent(address)}`, { headers });

/** Reads a page. A site that refuses the app may answer the proxy. */
export async function fetchViaProxy(
  address: string,
  viaProxy = !canReadOtherSites,
  track = true,
): Promise<FetchedPage> {
  try {
    const response = viaProxy ? await askProxy(address) : await fetch(address, { headers });
    if (response.status === 200) {
      if (track) Analytics.track('imported_recipe', { url: address, from: viaProxy ? 'proxy' : 'url' });
      const text = await response.text();
      // Phones take every page for UTF-8; the proxy knows other character sets.
      const [decoded] = !viaProxy && text.includes('\uFFFD') ? await fetchViaProxy(address, true, false) : [];
      return [decoded ?? text, viaProxy];
    }
    if (viaProxy) throw new Error(`${IMPORT_ERROR}: ${address}`);
  } catch (error) {
    sendError(error);
    return [undefined, undefined];
  }
  return fetchViaProxy(address, true, track);
}
