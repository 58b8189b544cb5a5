import { html, type Routes } from '../http.ts';
import { mailboxPage } from './mailbox.ts';
import { privacyPage, supportPage, termsPage } from './texts.ts';

export const pageRoutes: Routes = {
  'GET /terms': () => html(termsPage),
  'GET /privacy': () => html(privacyPage),
  'GET /support': () => html(supportPage),
  'GET /mailbox': (_call, { mailbox }) => html(mailboxPage(mailbox.letters)),
};
