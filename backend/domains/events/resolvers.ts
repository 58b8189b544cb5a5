import { visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, readDay, todayIn } from '../../dates/dates.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import { asksWhatRings, daysRingingIn } from '../../ringing.ts';
import type { Resolvers } from '../../types.generated.ts';
import { listFields } from '../tools/fields.ts';
import { agenda, concerns, happens, occurrencesOf, undated, visible } from './agenda.ts';
import { mayOpen } from './eventAccess.ts';
import {
  announce,
  changeable,
  destroyEvent,
  destroySeries,
  editEvent,
  editSeries,
  excludeDay,
  openEvent,
  openSeries,
} from './events.ts';
import { emailsOf, settleProposal } from './guests.ts';
import { comesByDay, shownRule, toEvent } from './occurrences.ts';
import { saveEvent, saveSeries } from './retries.ts';

const byKey = ({ key }: { key: string }) => key;

const people = ({ userIds }: EventRecord | EventSeries, _: object, { store }: Context) =>
  store.table('people').getAll(userIds);

const common = {
  users: people,
  createdFrom: ({ folderId }: EventRecord | EventSeries, _: object, context: Context) =>
    visibleFolder(context, folderId),
  background: ({ background, folderId }: EventRecord | EventSeries, _: object, context: Context) =>
    background ?? visibleFolder(context, folderId)?.background,
  internalGoogleCalendarId: ({ calendarId, source }: EventRecord | EventSeries) =>
    source === 'google' ? calendarId : null,
  internalGoogleCalendar: (
    { calendarId, source }: EventRecord | EventSeries,
    _: object,
    { store }: Context,
  ) => (source === 'google' ? store.table('outsideCalendars').get(calendarId) : undefined),
};

export const events = {
  Query: {
    dailyPlanItems: (_, args, context) => {
      const { timeZone } = context.viewer;
      const from = readDay(args.date, timeZone) ?? todayIn(timeZone, context.now());
      const to = readDay(args.endDate, timeZone) ?? from;
      // Days are those of the device, which may be far from where its person last signed in: it files them by itself.
      const asked = [addDays(from, -1), addDays(to, 1)] as const;
      const ranges = ({ minutesBefore }: EventRecord | EventSeries) =>
        asksWhatRings(args) ? [asked, ...daysRingingIn(asked, minutesBefore)] : [asked];
      const isMeant = concerns(context, args, new Filter(args.query));
      const days = visible(context, 'eventSeries')
        .filter((series) => comesByDay(series, timeZone) && isMeant(series))
        .flatMap((series) =>
          ranges(series)
            .flatMap((range) => occurrencesOf(series, timeZone, ...range))
            .map((day) => toEvent(series, day)),
        );
      const events = visible(context, 'events').filter(
        (event) => ranges(event).some((range) => happens(event, timeZone, ...range)) && isMeant(event),
      );
      return [...events, ...new Map(days.map((day) => [day.id, day])).values()];
    },
    userFamilyDuties: (_, args, context) =>
      visible(context, 'eventSeries')
        .filter((series) => !comesByDay(series, context.viewer.timeZone))
        .filter(concerns(context, args, new Filter(args.query))),
    dailyPlanItem: (_, { id }, context) => openEvent(context, id),
    userFamilyDuty: (_, { id }, context) => openSeries(context, id),
  },
  Mutation: {
    createDailyPlanItem: (_, { input }, context) => ({
      dailyPlanItem: saveEvent(context, input.dailyPlanItemInput),
    }),
    editDailyPlanItem: (_, { input }, context) => ({
      dailyPlanItem: saveEvent(context, input.dailyPlanItemInput, (_, changes) =>
        editEvent(context, input.dailyPlanItemId, changes),
      ),
    }),
    destroyDailyPlanItem: (_, { input: { dailyPlanItemId } }, context) => {
      destroyEvent(context, dailyPlanItemId);
      return { dailyPlanItemId };
    },
    createUserFamilyDuty: (_, { input }, context) => ({
      userFamilyDuty: saveSeries(context, input.userFamilyDutyInput),
    }),
    editUserFamilyDuty: (_, { input }, context) => ({
      userFamilyDuty: saveSeries(context, input.userFamilyDutyInput, (_, changes) =>
        editSeries(context, input.userFamilyDutyId, changes),
      ),
    }),
    destroyUserFamilyDuty: (_, { input: { userFamilyDutyId } }, context) => {
      destroySeries(context, userFamilyDutyId);
      return { userFamilyDutyId };
    },
    excludeEvent: (_, { input }, context) => ({
      userFamilyDuty: excludeDay(context, openSeries(context, input.userFamilyDutyId), input.dateTime),
    }),
    handleExternalAttendeeResponse: (_, { input: { id, accept } }, context) => {
      const { event, guest } = settleProposal(context, id, accept, (found) =>
        Boolean(changeable(context, found)),
      );
      announce(context, event);
      return { externalAttendee: guest };
    },
  },
  DailyPlanItem: {
    ...common,
    collaborators: people,
    userFamilyDuty: ({ seriesId }, _, context) => {
      const series = context.store.table('eventSeries').get(seriesId);
      return series && mayOpen(context, series) ? series : undefined;
    },
  },
  UserFamilyDuty: {
    ...common,
    recurring: ({ rrule }) => (rrule ? 'rrule' : 'none'),
    rrule: (series, _, { viewer }) => shownRule(series, viewer.timeZone),
    collaboratingUsers: people,
    user: ({ createdById }, _, { store }) => store.table('people').get(createdById),
  },
  EventList: {
    ...listFields,
    totalCount: (list, { query }, context) => agenda(context, list, new Filter(query)).length,
    items: (list, args, context) => page(agenda(context, list, new Filter(args.query)), args, byKey, null),
    unscheduled: (list, _, context) => page(undated(context, list), {}, byKey, null),
  },
  AuthenticatedUser: {
    externalAttendeeEmails: ({ id }, _, context) => {
      const own = [
        ...context.store.table('events').where('createdById', id),
        ...context.store.table('eventSeries').where('createdById', id),
      ];
      return [...new Set(own.filter((event) => mayOpen(context, event)).flatMap(emailsOf))];
    },
  },
} satisfies Resolvers;
