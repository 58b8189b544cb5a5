import { html, type Route } from '../http.ts';
import { openPage } from '../signIn/webviewTokens.ts';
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
export const connectMailbox: Route = ({ url }, service) => {
  const visit = openPage(service, url);
  return visit ? html(greeting(visit.person.firstName ?? '')) : html(refusal, 403);
};
