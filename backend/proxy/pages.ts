import { HttpError, type Routes } from '../http.ts';
import { readDemoPage } from '../pages/demoWeb.ts';
import { personOf } from '../signIn/sessions.ts';
import { type ForeignAnswer, guardedFetch } from './guardedFetch.ts';

/** A page names its character set in its first lines. In a long text the search would take hours. */
const FIRST_BYTES = 8192;

/** The character set that the header names, or else the page itself. Old pages often name none. */
function readText({ headers, body }: ForeignAnswer): string {
  const named =
    /charset\s*=\s*["']?([\w:-]+)/i.exec(headers['content-type'] ?? '') ??
    /<meta[^>]+charset\s*=\s*["']?([\w:-]+)/i.exec(body.toString('latin1', 0, FIRST_BYTES));
  try {
    return new TextDecoder(named?.[1] ?? 'utf-8', { fatal: !named }).decode(body);
  } catch {
    return new TextDecoder(named ? 'utf-8' : 'windows-1252').decode(body);
  }
}

async function readPage(address: string, userAgent: string) {
  const page = await guardedFetch(address, { headers: { 'user-agent': userAgent } });
  return { ...page, body: readText(page) };
}

/** Pages of other sites for apps in a browser, which can't read them itself. */
export const pageProxyRoutes: Routes = {
  'GET /proxy/raw': async (call, service) => {
    const { authorization, 'user-agent': userAgent = '' } = call.request.headers;
    if (!personOf(service.store, authorization, service.now())) throw new HttpError(401, 'Sign in first');
    const address = call.url.searchParams.get('url') ?? '';
    const page = readDemoPage(address, call, service) ?? (await readPage(address, userAgent));
    return {
      status: page.status,
      // Nothing of another site may run under this address.
      headers: {
        'content-type': 'text/plain; charset=utf-8',
        'x-content-type-options': 'nosniff',
        'content-location': page.url,
      },
      body: page.body,
    };
  },
};
