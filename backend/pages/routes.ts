import { html, type Routes } from '../http.ts';
import { invitePage } from './invite.ts';
import { mailboxPage } from './mailbox.ts';
import { homePage, privacyPage, supportPage, termsPage } from './texts.ts';

export const pageRoutes: Routes = {
  'GET /terms': () => html(termsPage),
  'GET /privacy': () => html(privacyPage),
  'GET /support': () => html(supportPage),
  'GET /mailbox': (_call, { mailbox }) => html(mailboxPage(mailbox.letters)),
};

/** Pages that stand in for the app where only the service runs. */
export const pagesWithoutApp: Routes = {
  'GET /': () => html(homePage),
  'GET /invite': ({ url }) => html(invitePage(url.searchParams.get('token') ?? '')),
};
