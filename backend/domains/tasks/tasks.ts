import { knownIds, openList } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import { addDays, readDay, readMoment } from '../../dates/dates.ts';
import type { Item, ListRecord, Schedule } from '../../records.ts';
import type {
  ActivityActionTypeEnum,
  EditTaskPartialInput,
  TaskInput,
  TaskStatus,
} from '../../types.generated.ts';
import { addItems, placeInSection, topOf } from '../lists/items.ts';
import { sectionIn } from '../lists/sections.ts';
import { toolChanged } from '../tools/tools.ts';
import { leaveSeries } from './endSchedule.ts';
import { commonOf, dateFields, given, listFor, openItem, openSchedule, sectionOf, toEmoji } from './input.ts';
import { ownStart } from './otherClocks.ts';
import { destroySchedule, setOccurrence } from './schedules.ts';

/** Only to-dos are told of: nobody wants to read about every carrot. */
function tell(context: Context, actionType: ActivityActionTypeEnum, item: Item): void {
  if (context.store.table('lists').get(item.listId)?.kind !== 'TaskList') return;
  const { id: itemId, listId, folderId, name: itemName } = item;
  noteActivity(context, { actionType, itemType: 'task', itemId, listId, folderId, itemName });
}

const completion = ({ now }: Context, status: TaskStatus): Pick<Item, 'status' | 'completedAt'> => ({
  status,
  completedAt: status === 'complete' ? now().toISOString() : null,
});

function fieldsOf(context: Context, input: TaskInput, listId: string): Partial<Item> {
  return given({
    name: input.name ?? undefined,
    emoji: toEmoji(input.emoji),
    description: input.description,
    location: input.location,
    assigneeIds: input.userIds ? knownIds(context, input.userIds) : undefined,
    numberOf: input.numberOf,
    measurement: input.measurement,
    ...dateFields(context, input),
    minutesBefore: input.minutesBefore ?? undefined,
    notifyType: input.notifyType,
    sectionId: sectionOf(context, listId, input),
    ...(input.status && completion(context, input.status)),
  });
}

/** A repeating to-do that it is made from goes on as this one. */
export function createTask(context: Context, input: TaskInput, origin?: Schedule): Item {
  const list = listFor(context, input, origin);
  if (origin) destroySchedule(context, origin.id);
  const fields = fieldsOf(context, input, list.id);
  const schedule = input.taskScheduleId ? openSchedule(context, input.taskScheduleId) : undefined;
  const { occurringOn } = fields;
  const own = {
    ...(origin && { id: origin.id, ...commonOf(origin, list) }),
    ...fields,
    name: input.name ?? origin?.name ?? '',
    scheduleId: schedule?.id ?? null,
    // Of an occurrence, as the series names it.
    occurringOn: schedule && occurringOn ? readMoment(ownStart(context, schedule, occurringOn)) : occurringOn,
  };
  const [item] = addItems(context, list, [given(own) as Item]) as [Item];
  // An occurrence that is changed on its own leaves its series.
  const start = item.startDate ?? item.occurringOn;
  if (schedule && start) setOccurrence(context, schedule, start, false);
  tell(context, 'created', item);
  toolChanged(context, list.id);
  return item;
}

export function editTask(context: Context, id: string, input: TaskInput): Item {
  const { store } = context;
  const before = openItem(context, id);
  const list = input.listId ? openList(context, input.listId) : openList(context, before.listId);
  let change: Partial<Item> = fieldsOf(context, input, list.id);
  const isMoved = list.id !== before.listId;
  if (isMoved) {
    const sectionId = change.sectionId ?? null;
    Object.assign(change, {
      listId: list.id,
      folderId: list.folderId,
      sectionId,
      sortOrder: topOf(store, list.id),
    });
    toolChanged(context, before.listId);
  }
  // A series stays behind, and a date that is given is no longer one of its occurrences.
  if (isMoved || change.occurringOn || change.startDate)
    change = { ...leaveSeries(context, before), ...change };
  if (change.status === before.status) delete change.completedAt;
  const item = store.table('items').update(id, change);
  toolChanged(context, list.id);
  return item;
}

/** Ticks a to-do or moves it. Of a repeating one, a status is that of a single occurrence. */
export function editTaskPartial(
  context: Context,
  { id, taskType, taskPartialInput: input }: EditTaskPartialInput,
): { task?: Item; taskSchedule?: Schedule } {
  const { store } = context;
  const { status, sortOrder, sectionId } = input;
  const isSchedule = taskType === 'TaskSchedule';
  const record = isSchedule ? openSchedule(context, id) : openItem(context, id);
  const list = openList(context, record.listId);
  const change = sectionId === undefined ? {} : { sectionId: sectionIn(store, list.id, sectionId) };
  let task: Item | undefined;
  if (isSchedule) {
    const schedule = store.table('schedules').update(id, change);
    if (status) task = setStatusOfOccurrence(context, schedule, list, instanceOf(schedule, input), status);
  } else {
    const finished = status && status !== (record as Item).status ? completion(context, status) : {};
    task = store.table('items').update(id, { ...change, ...finished });
  }
  if (task && status) tell(context, status === 'complete' ? 'completed' : 'incompleted', task);
  if (sortOrder != null) placeInSection(context, list, id, sortOrder);
  toolChanged(context, list.id);
  return { task, taskSchedule: store.table('schedules').get(isSchedule ? id : null) };
}

function instanceOf(
  { originalStartDate }: Schedule,
  { instanceOccurringOn, instanceStartDate }: EditTaskPartialInput['taskPartialInput'],
): string {
  const instance = (originalStartDate && instanceStartDate) || instanceOccurringOn;
  if (!instance) throw new Error('Say which occurrence of the repeating to-do is meant.');
  return instance;
}

/** A finished occurrence becomes a to-do of its own; opening it again gives it back to the series. */
function setStatusOfOccurrence(
  context: Context,
  schedule: Schedule,
  list: ListRecord,
  instance: string,
  status: TaskStatus,
): Item | undefined {
  const items = context.store.table('items');
  const { timeZone } = context.viewer;
  const day = schedule.originalStartDate ? readDay(instance, timeZone) : null;
  const start = day ? null : readMoment(ownStart(context, schedule, instance));
  const own = items
    .where('scheduleId', schedule.id)
    .find((item) => (day ? item.startDate === day : item.occurringOn === start));
  setOccurrence(context, schedule, instance, status === 'pending');
  if (status === 'pending') {
    if (own) items.delete(own.id);
    return undefined;
  }
  if (own) return items.update(own.id, completion(context, status));
  const endDate = day && addDays(day, 1);
  const dates = { occurringOn: start, startDate: day, endDate, scheduleId: schedule.id };
  return addItems(context, list, [
    { ...commonOf(schedule, list), ...dates, ...completion(context, status) },
  ])[0];
}

export function destroyTask(context: Context, id: string): void {
  const item = openItem(context, id);
  tell(context, 'deleted', item);
  context.store.table('items').delete(id);
  toolChanged(context, item.listId);
}
