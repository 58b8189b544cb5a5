// Repeating to-dos.
import { randomUUID } from 'node:crypto';
import type { Context } from '../../context.ts';
import { readRule } from '../../dates/recurrence.ts';
import { changeSeries } from '../../dates/seriesChange.ts';
import { firstDayOf } from '../../dates/seriesEnds.ts';
import type { Schedule, TodoDetails } from '../../records.ts';
import { mergedPeople } from '../../sharedLists.ts';
import type { TaskScheduleInput } from '../../types.generated.ts';
import { rememberName, topOf } from '../lists/items.ts';
import { toolChanged } from '../tools/tools.ts';
import { endSchedule } from './endSchedule.ts';
import {
  checkDays,
  commonOf,
  dateFields,
  definedFields,
  openItem,
  openSchedule,
  sectionOf,
  toEmoji,
} from './input.ts';
import { listFor } from './listFor.ts';
import { followSchedule } from './occurrences.ts';
import { seenFrom } from './otherClocks.ts';

type Details = TodoDetails &
  Pick<Schedule, 'originalOccurringOn' | 'originalStartDate' | 'originalEndDate' | 'rrule'>;

function fieldsOf(
  context: Context,
  input: TaskScheduleInput,
  listId: string,
  before?: TodoDetails,
): Partial<Schedule> {
  const { originalOccurringOn: occurringOn, originalStartDate: startDate, originalEndDate: endDate } = input;
  const dates = dateFields(context, { occurringOn, startDate, endDate });
  return definedFields<Details>({
    name: input.name ?? undefined,
    emoji: toEmoji(input.emoji),
    description: input.description,
    location: input.location,
    assigneeIds: mergedPeople(context, 'userIds', input.userIds, before?.assigneeIds),
    originalOccurringOn: dates.occurringOn ?? undefined,
    originalStartDate: dates.startDate,
    originalEndDate: dates.endDate,
    rrule: input.rrule ? readRule(input.rrule) : undefined,
    minutesBefore: input.minutesBefore ?? undefined,
    notifyType: input.notifyType,
    sectionId: sectionOf(context, listId, input),
  });
}

export function createSchedule(context: Context, input: TaskScheduleInput): Schedule {
  const { store, viewer } = context;
  // The to-do that begins to repeat lives on as the series.
  const origin = input.createdFromTaskId ? openItem(context, input.createdFromTaskId) : undefined;
  const list = listFor(context, input, origin);
  const createdAt = context.now().toISOString();
  const schedule: Schedule = {
    id: origin?.id ?? randomUUID(),
    listId: list.id,
    folderId: list.folderId,
    sectionId: null,
    sortOrder: topOf(store, list.id),
    name: '',
    emoji: null,
    description: null,
    location: null,
    assigneeIds: [],
    originalOccurringOn: createdAt,
    originalStartDate: null,
    originalEndDate: null,
    rrule: readRule(input.rrule),
    timeZone: viewer.timeZone,
    exdates: [],
    minutesBefore: [],
    notifyType: null,
    createdAt,
    createdById: viewer.id,
    ...(origin && commonOf(origin, list)),
    ...fieldsOf(context, input, list.id, origin),
  };
  checkDays(schedule);
  store.table('schedules').put(schedule);
  rememberName(store, schedule, 'recurring');
  if (origin) {
    store.table('items').delete(origin.id);
    if (origin.listId !== list.id) toolChanged(context, origin.listId);
  }
  toolChanged(context, list.id);
  return schedule;
}

export function editSchedule(context: Context, id: string, input: TaskScheduleInput): Schedule {
  const { store } = context;
  const before = openSchedule(context, id);
  const list = listFor(context, input, before);
  const fields = fieldsOf(context, input, list.id, before);
  // Apps show the first day, as if this season had always been.
  const { originalOccurringOn: first } = seenFrom(context, before);
  const seen = { viewer: context.viewer, first, day: firstDayOf(before), season: context.now().getTime() };
  const { series, follow } = changeSeries(before, fields, seen);
  const changed = { ...series, listId: list.id, folderId: list.folderId };
  checkDays(changed);
  if (list.id !== before.listId) {
    changed.sectionId = sectionOf(context, list.id, input) ?? null;
    changed.sortOrder = topOf(store, list.id);
    toolChanged(context, before.listId);
  }
  const schedule = store.table('schedules').put(changed);
  followSchedule(context, before, schedule, follow);
  toolChanged(context, list.id);
  return schedule;
}

export function destroySchedule(context: Context, id: string): void {
  const schedule = openSchedule(context, id);
  endSchedule(context, id);
  toolChanged(context, schedule.listId);
}
