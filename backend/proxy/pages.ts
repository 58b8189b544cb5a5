import { HttpError, type Routes } from '../http.ts';
import { readDemoPage } from '../pages/demoWeb.ts';
import { personOf } from '../signIn/sessions.ts';
import { guardedFetch } from './guardedFetch.ts';

/** Pages of other sites for apps in a browser, which can't read them itself. */
export const pageProxyRoutes: Routes = {
  'GET /proxy/raw': async (call, service) => {
    const { authorization, 'user-agent': userAgent = '' } = call.request.headers;
    if (!personOf(service.store, authorization, service.now())) throw new HttpError(401, 'Sign in first');
    const address = call.url.searchParams.get('url') ?? '';
    const page =
      readDemoPage(address, call, service) ??
      (await guardedFetch(address, { headers: { 'user-agent': userAgent } }));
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
