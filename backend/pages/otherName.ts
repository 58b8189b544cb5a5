import { escapeHtml, pageLayout } from './layout.ts';

/** For those who come by a name that this computer doesn't know as its own, such as one that the router gives it. */
export const otherNamePage = (host: string, address: string) =>
  pageLayout(
    'Another name',
    `<h1>Tarvo has another address</h1>
<p><a href="${escapeHtml(address)}">${escapeHtml(address)}</a></p>
<h2>You look after this computer?</h2>
<p>To open Tarvo as ${escapeHtml(host)}, set TARVO_PUBLIC_URL to http://${escapeHtml(host)} and start it again.</p>`,
  );
