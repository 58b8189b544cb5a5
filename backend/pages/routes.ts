import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { longUrlOf, SHORT_LINKS } from '../domains/notes/shortLinks.ts';
import { HttpError, html, type Routes, redirect } from '../http.ts';
import { connectCalendarRoutes } from './connectCalendar.ts';
import { connectMailbox } from './connectMailbox.ts';
import { demoWebRoutes } from './demoWeb.ts';
import { invitationRoutes } from './invitation.ts';
import { invitePage } from './invite.ts';
import { FONT_PATH } from './layout.ts';
import { closedMailboxPage, mailboxPage } from './mailbox.ts';
import { affiliatePage, homePage, privacyPage, supportPage, termsPage } from './texts.ts';

const FONT = join(import.meta.dirname, '../../src/assets/fonts/RedHatDisplay-Variable.ttf');

export const pageRoutes: Routes = {
  ...demoWebRoutes,
  ...invitationRoutes,
  ...connectCalendarRoutes,
  [`GET ${FONT_PATH}` as const]: async () => ({
    headers: { 'content-type': 'font/ttf', 'cache-control': 'public, max-age=604800' },
    body: await readFile(FONT),
  }),
  'GET /terms': () => html(termsPage),
  'GET /privacy': (_call, { weather }) => html(privacyPage(Boolean(weather))),
  'GET /support': () => html(supportPage),
  'GET /affiliate': () => html(affiliatePage),
  'GET /webview/nylas_accounts/new': connectMailbox,
  [`GET ${SHORT_LINKS}*` as const]: ({ url }, { store }) => {
    const longUrl = longUrlOf(store, url.pathname);
    if (!longUrl) throw new HttpError(404, 'This link leads nowhere');
    return redirect(longUrl);
  },
  'GET /mailbox': (_call, { demo, mailbox }) =>
    demo ? html(mailboxPage(mailbox.letters)) : html(closedMailboxPage, 403),
};

/** Pages that stand in for the app where only the service runs. */
export const pagesWithoutApp: Routes = {
  'GET /': () => html(homePage),
  'GET /invite': ({ url }) => html(invitePage(url.searchParams.get('token') ?? '')),
};
