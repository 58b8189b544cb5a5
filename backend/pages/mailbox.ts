import type { Letter } from '../mailbox.ts';
import { escapeHtml, pageLayout } from './layout.ts';

export const mailboxPage = (letters: readonly Letter[]) =>
  pageLayout(
    'Mailbox',
    `<h1>Mailbox</h1>
<p>What this service would send by email stays here.</p>
${letters.map(letter).join('') || '<p>No letters yet. Ask the app for a confirmation code, then reload this page.</p>'}`,
    true,
  );

export const closedMailboxPage = pageLayout(
  'Mailbox',
  `<h1>Mailbox</h1>
<p>Only the letters to the demo family can be read here. All others stand in the terminal that Tarvo runs in.</p>`,
);

const letter = ({ to, subject, code, link, sentAt }: Letter) => `<article class="mail">
<small>To ${escapeHtml(to)}, ${escapeHtml(sentAt.slice(0, 16).replace('T', ' '))} UTC</small>
${escapeHtml(subject)}<br>${
  link ? `<a href="${escapeHtml(link)}">Open</a>` : `<strong>${escapeHtml(code ?? '')}</strong>`
}</article>`;
