import { html, type Route } from '../http.ts';
import { hashToken } from '../signIn/secrets.ts';
import { escapeHtml, pageLayout } from './layout.ts';

const greeting = (name: string) =>
  pageLayout(
    'Connect your email',
    `<h1>Hello ${escapeHtml(name)}</h1>
<p>This service runs on a computer of your own and reads no mail, so no mailbox can be connected here.</p>
<p>You can close this page and go on in the app.</p>`,
  );

const refusal = pageLayout(
  'Connect your email',
  `<h1>This page has been opened before</h1>
<p>Its address works once, and only for a while. Press "Connect" in the app again.</p>`,
);

/** For whoever the app sends here with a token, which is good for one visit. */
export const connectMailbox: Route = ({ url }, { store, now }) => {
  const given = url.searchParams.get('authenticated_webview_token') ?? '';
  const [token] = store.table('webviewTokens').where('tokenHash', hashToken(given));
  if (token) store.table('webviewTokens').delete(token.id);
  const person = store.table('people').get(token?.personId);
  if (!token || !person || token.expiresAt < now().toISOString()) return html(refusal, 403);
  return html(greeting(person.firstName ?? ''));
};
