// Reading what apps send about events.
import { randomUUID } from 'node:crypto';
import { openFolder, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, DAY, MINUTE, readMoment } from '../../dates/dates.ts';
import { readRule } from '../../dates/recurrence.ts';
import type { EventDetails, EventRecord, EventSeries } from '../../records.ts';
import { mergedList, mergedPeople } from '../../sharedLists.ts';
import type { DailyPlanItemInput, UserFamilyDutyInput } from '../../types.generated.ts';
import { dateFields, definedFields, toEmoji } from '../tasks/input.ts';
import { type AnyEvent, invitedTo } from './eventAccess.ts';
import { emailsOf, guestsFor } from './guests.ts';
import type { Dates } from './occurrences.ts';

type Input = Pick<DailyPlanItemInput, keyof DailyPlanItemInput & keyof UserFamilyDutyInput>;

/** Who takes part, in an event that may have others by now. */
export function peopleOf(context: Context, input: Input, before: AnyEvent | undefined) {
  const guests = before && emailsOf(before);
  const emails = mergedList(context, 'externalAttendees', input.externalAttendees, guests);
  return {
    userIds: mergedPeople(context, 'userIds', input.userIds, before?.userIds),
    externalAttendees: emails && guestsFor(emails, before?.externalAttendees ?? []),
  };
}

/** The fields that both kinds of events share, as far as the input gives them. */
export function fieldsOf(context: Context, input: Input, before?: AnyEvent, model = before) {
  const list = input.listId ? openList(context, input.listId) : undefined;
  const folderId = list?.folderId ?? input.createdFromDiscussionId;
  if (folderId) openFolder(context, folderId);
  const { userIds, externalAttendees } = peopleOf(context, input, before);
  const named = { folderId: folderId ?? before?.folderId ?? null, userIds: userIds ?? before?.userIds ?? [] };
  return definedFields<EventDetails>({
    name: input.name ?? undefined,
    emoji: toEmoji(input.emoji),
    description: input.description,
    location: input.location,
    folderId,
    // A list belongs to one folder: an event that moves to another leaves it.
    listId: folderId && folderId !== before?.folderId ? (input.listId ?? null) : input.listId,
    userIds,
    invitedIds: invitedTo(context, named, model),
    minutesBefore: input.minutesBefore ?? undefined,
    notifyType: input.notifyType,
    background: input.background,
    externalAttendees,
  });
}

/** A new event, or what one keeps that begins or ceases to repeat. */
export function begin(context: Context, origin?: AnyEvent) {
  const fresh = blank(context);
  const kept = Object.keys(fresh).map((field) => [field, origin?.[field as keyof typeof fresh]]);
  return origin ? (Object.fromEntries(kept) as typeof fresh) : fresh;
}

const blank = ({ viewer, now }: Context) => ({
  id: randomUUID(),
  name: '',
  emoji: null,
  description: null,
  location: null,
  folderId: null,
  listId: null,
  userIds: [],
  invitedIds: [],
  createdById: viewer.id,
  minutesBefore: [],
  notifyType: null,
  source: 'internal' as const,
  calendarId: null,
  externalUrl: null,
  background: null,
  externalAttendees: [],
  createdAt: now().toISOString(),
});

export function datesOf(context: Context, input: DailyPlanItemInput): Partial<EventRecord> {
  const endingOn = input.endingOn === undefined ? undefined : readMoment(input.endingOn);
  return { ...dateFields(context, input), ...definedFields<Pick<EventRecord, 'endingOn'>>({ endingOn }) };
}

/** An end that is set alone belongs to the start that its person sees: somebody else may have moved the event. */
export function endAlong(
  { startSeen }: Context,
  dates: Partial<Dates>,
  start: string | null | undefined,
): Partial<Dates> {
  // A day says nothing of a moment.
  if (!startSeen || startSeen.length !== start?.length) return dates;
  if ('occurringOn' in dates || 'startDate' in dates) return dates;
  const [now, then] = [start, startSeen].map((text) => Date.parse(readMoment(text) ?? ''));
  const moved = Math.round((now! - then!) / MINUTE) * MINUTE;
  const { endingOn, endDate } = dates;
  return {
    ...dates,
    ...(endingOn && { endingOn: new Date(Date.parse(endingOn) + moved).toISOString() }),
    ...(endDate && { endDate: addDays(endDate, moved / DAY) }),
  };
}

type SeriesDates = Pick<
  EventSeries,
  'originalOccurringOn' | 'originalEndingOn' | 'originalStartDate' | 'originalEndDate' | 'rrule'
>;

export function seriesDatesOf(
  context: Context,
  input: UserFamilyDutyInput,
  before?: EventSeries,
): Partial<SeriesDates> {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = input;
  const given = datesOf(context, {
    occurringOn: originalOccurringOn,
    endingOn: originalEndingOn,
    startDate: originalStartDate,
    endDate: originalEndDate,
  });
  const dates = endAlong(context, given, before?.originalStartDate ?? before?.originalOccurringOn);
  return definedFields<SeriesDates>({
    // A series without a first day would have no occurrences.
    originalOccurringOn: dates.occurringOn ?? undefined,
    originalEndingOn: dates.endingOn,
    originalStartDate: dates.startDate,
    originalEndDate: dates.endDate,
    rrule: input.rrule ? readRule(input.rrule) : undefined,
  });
}
