import { escapeHtml, pageLayout } from './layout.ts';

/** Where an invite link leads while the app itself isn't served from here. */
export const invitePage = (token: string) =>
  pageLayout(
    'Invitation',
    `<h1>You're invited</h1>
<p>Somebody wants to share their family's folders with you in Tarvo.</p>
<p><a href="tarvo://invite?token=${escapeHtml(encodeURIComponent(token))}">Open this invitation in the app</a></p>
<p>Do you use Tarvo in a browser? Copy the address of this page, and paste it there under Settings, Family, Join family.</p>`,
  );
