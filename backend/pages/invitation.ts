import { announce } from '../domains/events/events.ts';
import { answerInvitation, canPropose, describeMoment, findInvitation } from '../domains/events/guests.ts';
import { HttpError, html, type Route, type Routes, readForm } from '../http.ts';
import type { Attendee, EventRecord, EventSeries } from '../records.ts';
import type { Service } from '../service.ts';
import { escapeHtml, pageLayout } from './layout.ts';

const ANSWERS: Record<string, string> = {
  accepted: "You're coming.",
  tentative: 'You may come.',
  declined: "You aren't coming.",
  waiting: 'You have proposed another time.',
};

function timeOf(event: EventRecord | EventSeries, timeZone: string): string {
  const [moment, day] =
    'occurringOn' in event
      ? [event.occurringOn, event.startDate]
      : [event.originalOccurringOn, event.originalStartDate];
  if (day)
    return new Intl.DateTimeFormat('en-US', { dateStyle: 'full', timeZone: 'UTC' }).format(new Date(day));
  const first = moment ? `${describeMoment(new Date(moment), timeZone)} (${timeZone})` : '';
  return 'occurringOn' in event ? first : `${first}, and again after that`;
}

function invitationPage(event: EventRecord | EventSeries, guest: Attendee, host: string, timeZone: string) {
  const { name, location } = event;
  const place = location ? `<br>${escapeHtml(location)}` : '';
  return pageLayout(
    name,
    `<h1>${escapeHtml(name)}</h1>
<p>${escapeHtml(timeOf(event, timeZone))}${place}</p>
<p role="status">${escapeHtml(ANSWERS[guest.status] ?? `${host} would like you to come. Will you?`)}</p>
<form method="post">
<label>A note for ${escapeHtml(host)}<input name="note" maxlength="1000" value="${escapeHtml(guest.responseComment ?? '')}"></label>
<div class="people">
<button name="answer" value="yes">Yes</button>
<button name="answer" value="maybe">Maybe</button>
<button name="answer" value="no">No</button>
</div>
${
  canPropose(event)
    ? `<label>Would another time be better?<input name="time" type="datetime-local"></label>
<button name="answer" value="other">Propose this time</button>`
    : ''
}
</form>`,
  );
}

function open({ store }: Service, path: string) {
  const invitation = findInvitation(store, path.slice(path.lastIndexOf('/') + 1));
  const host = store.table('people').get(invitation?.event.createdById);
  if (!invitation || !host) throw new HttpError(404, 'This invitation is no longer open');
  return { invitation, host };
}

const showInvitation: Route = ({ url }, service) => {
  const { invitation, host } = open(service, url.pathname);
  const { event, guest } = invitation;
  return html(invitationPage(event, guest, host.firstName ?? 'Your host', host.timeZone));
};

const takeAnswer: Route = async (call, service) => {
  const form = await readForm(call);
  const field = (name: string) => form.get(name) ?? '';
  const { invitation, host } = open(service, call.url.pathname);
  const answer = { answer: field('answer'), note: field('note'), time: field('time') };
  const event = service.store.transaction(() => answerInvitation(invitation, answer, host.timeZone));
  if (event) announce(service.contextFor(host, call.baseUrl), event);
  return showInvitation(call, service);
};

/** Where the letters to guests lead. */
export const invitationRoutes: Routes = {
  'GET /invitation/*': showInvitation,
  'POST /invitation/*': takeAnswer,
};
