import { accountsOf } from '../domains/calendars/accounts.ts';
import {
  chooseCalendars,
  connect,
  disconnect,
  fetchCalendar,
  MAX_CALENDAR_BYTES,
  parseCalendar,
} from '../domains/calendars/connecting.ts';
import { decodeCalendar, hasEnd } from '../domains/calendars/iCalendar.ts';
import { madeUpCalendar } from '../domains/calendars/madeUpCalendar.ts';
import { HttpError, html, type Route, type Routes, readFormWithFile, type SentFile } from '../http.ts';
import type { OutsideCalendar, Person } from '../records.ts';
import type { Service } from '../service.ts';
import { holderOf, openPage } from '../signIn/webviewTokens.ts';
import type { Source } from '../types.generated.ts';
import { escapeHtml, pageLayout } from './layout.ts';

interface Provider {
  name: string;
  /** Where it shows the address of a calendar. */
  help: string;
}

const OUTLOOK =
  'On the web, open Settings, Calendar, Shared calendars. Publish the calendar, then copy the ICS link.';

const PROVIDERS: Partial<Record<Source, Provider>> = {
  google: {
    name: 'Google',
    help: 'On the web, open the settings of the calendar and copy its secret address in iCal format.',
  },
  apple: { name: 'Apple', help: 'Share the calendar as a public calendar, then copy its link.' },
  live_connect: { name: 'Microsoft Outlook', help: OUTLOOK },
  exchange: { name: 'Microsoft Exchange', help: OUTLOOK },
  office365: { name: 'Microsoft Office 365', help: OUTLOOK },
  teamsnap: { name: 'TeamSnap', help: "Open the team's schedule and copy the link for subscribing to it." },
};

const PATHS: Readonly<Record<string, Source | undefined>> = {
  '/webview/auth': 'google',
  '/webview/teamsnap_auth': 'teamsnap',
};

function providerOf({ pathname, searchParams }: URL): Provider & { source: Source } {
  const source = PATHS[pathname] ?? (searchParams.get('provider_name') as Source);
  const provider = Object.hasOwn(PROVIDERS, source ?? '') ? PROVIDERS[source] : undefined;
  if (!provider) throw new HttpError(404, 'There is no such calendar service');
  return { ...provider, source };
}

const momentIn = (timeZone: string, moment: string) =>
  new Intl.DateTimeFormat('en-US', { dateStyle: 'medium', timeStyle: 'short', timeZone }).format(
    new Date(moment),
  );

function calendarRow(
  { id, name, shown, unreadSince, brokenOffAt, cutShort }: OutsideCalendar,
  timeZone: string,
): string {
  const notes = [
    unreadSince && `Can't be read since ${momentIn(timeZone, unreadSince)}. What was read before stays.`,
    !unreadSince && brokenOffAt !== null && 'Its file ends too early, so some events may be missing.',
    cutShort.length > 0 &&
      `Only the first date is shown of what repeats in an unusual way: ${[...new Set(cutShort)].slice(0, 5).join(', ')}${cutShort.length > 5 ? ' and others' : ''}.`,
  ];
  return `<label class="choice"><input type="checkbox" name="shown" value="${id}"${shown ? ' checked' : ''}>
<span>${escapeHtml(name)}${notes.map((note) => (note ? `<small>${escapeHtml(note)}</small>` : '')).join('')}</span></label>`;
}

interface Shown {
  /** What the forms of the page say, in their address, to be taken as the person's own. */
  key: string;
  message?: string;
  error?: string;
  /** What was typed and couldn't be read. */
  address?: string;
}

function connectPage(
  service: Service,
  person: Person,
  url: URL,
  { key, message, error, address = '' }: Shown,
): string {
  const { source, name, help } = providerOf(url);
  const account = accountsOf(service, person.id).find((other) => other.source === source);
  const calendars = service.store.table('outsideCalendars').where('accountId', account?.id ?? '');
  const form = (content: string) =>
    `<form method="post" enctype="multipart/form-data" action="${escapeHtml(url.pathname)}?provider_name=${source}&amp;key=${key}">${content}</form>`;
  const chosen = account
    ? `${form(`<h2>Visible calendars</h2>${calendars.map((row) => calendarRow(row, person.timeZone)).join('')}
<button name="do" value="choose">Save</button>`)}
<h2>Another calendar</h2>`
    : '';
  return pageLayout(
    `${name} calendars`,
    `<h1>${name} calendars</h1>
${message ? `<p role="status">${escapeHtml(message)}</p>` : ''}${error ? `<p class="error" role="alert">${escapeHtml(error)}</p>` : ''}
${chosen}<p>${escapeHtml(help)}</p>
${form(`<label>Address of the calendar<input name="address" inputmode="url" autocomplete="off" placeholder="https://…" value="${escapeHtml(address)}"></label>
<label>or a file that you have saved<input name="file" type="file" accept=".ics,text/calendar"></label>
<button name="do" value="connect">Connect</button>`)}
${service.demo ? form('<button class="quiet" name="do" value="demo">Try it with a made-up calendar</button>') : ''}
${account ? form(`<button class="quiet" name="do" value="disconnect">Disconnect ${name}</button>`) : ''}`,
  );
}

const refusal = pageLayout(
  'Connect a calendar',
  `<h1>This page has been opened before</h1>
<p>Its address works once, and only for a while. Begin again in the app.</p>`,
);

const showPage: Route = ({ url }, service) => {
  const visit = openPage(service, url);
  if (!visit) return html(refusal, 403);
  return html(connectPage(service, visit.person, url, { key: visit.key }));
};

interface Given {
  fields: URLSearchParams;
  file?: SentFile;
}

async function readGiven(
  { fields, file }: Given,
  { demo, now }: Service,
  { timeZone }: Person,
  name: string,
) {
  if (fields.get('do') === 'demo' && demo)
    return { file: parseCalendar(madeUpCalendar(timeZone, now())), address: null, name };
  if (file)
    return {
      file: parseCalendar(decodeCalendar(file.bytes)),
      address: null,
      name: file.name.replace(/\.ics$/i, ''),
    };
  const address = fields.get('address')?.trim();
  if (!address) throw new HttpError(400, 'Please give an address or choose a file.');
  const text = await fetchCalendar(address);
  // On a bad line the rest may come the second time.
  return { file: parseCalendar(hasEnd(text) ? text : await fetchCalendar(address)), address, name };
}

const takeForm: Route = async (call, service) => {
  const { source, name } = providerOf(call.url);
  const key = call.url.searchParams.get('key') ?? '';
  const person = holderOf(service, key);
  // Of strangers nothing is read: many large files at once would fill the memory.
  if (!person) return html(refusal, 403);
  const form = await readFormWithFile(call, MAX_CALENDAR_BYTES);
  const { fields } = form;
  const context = service.contextFor(person, call.baseUrl);
  const account = accountsOf(service, person.id).find((other) => other.source === source);
  const answer = (shown: Omit<Shown, 'key'>) => connectPage(service, person, call.url, { key, ...shown });
  const action = fields.get('do');
  try {
    if (action === 'choose' || action === 'disconnect') {
      const ids = fields.getAll('shown');
      service.store.transaction(() => {
        if (account && action === 'choose') chooseCalendars(context, account, ids);
        else if (account) disconnect(context, account);
      }, person);
    } else {
      const given = await readGiven(form, service, person, name);
      service.store.transaction(() => connect(context, source, given), person);
    }
  } catch (error) {
    if (!(error instanceof HttpError)) throw error;
    return html(answer({ error: error.message, address: fields.get('address') ?? '' }), error.status);
  }
  return html(answer({ message: 'Saved. You can close this page and go on in the app.' }));
};

/** Where people connect the calendars of other services, choose among them and disconnect them. */
export const connectCalendarRoutes: Routes = Object.fromEntries(
  [...Object.keys(PATHS), '/webview/cronofy_auth'].flatMap((path) => [
    [`GET ${path}`, showPage],
    [`POST ${path}`, takeForm],
  ]),
);
