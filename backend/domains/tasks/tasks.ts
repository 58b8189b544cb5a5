import { openList } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import type { Item, ListRecord, Schedule, TodoDetails } from '../../records.ts';
import { mergedPeople } from '../../sharedLists.ts';
import type {
  ActivityActionTypeEnum,
  EditTaskPartialInput,
  TaskInput,
  TaskStatus,
} from '../../types.generated.ts';
import { addItems, placeInSection, topOf } from '../lists/items.ts';
import { sectionFor, sectionIn } from '../lists/sections.ts';
import { toolChanged } from '../tools/tools.ts';
import { leaveSeries } from './endSchedule.ts';
import { commonOf, dateFields, definedFields, openItem, openSchedule, sectionOf, toEmoji } from './input.ts';
import { listFor } from './listFor.ts';
import { giveBack, takeOut } from './occurrences.ts';
import { destroySchedule } from './schedules.ts';

/** Only to-dos are told of: nobody wants to read about every carrot. */
function tell(context: Context, actionType: ActivityActionTypeEnum, ...items: Item[]): void {
  const isTodo = ({ listId }: Item) => context.store.table('lists').get(listId)?.kind === 'TaskList';
  const deeds = items.filter(isTodo).map(({ id: itemId, listId, folderId, name: itemName }) => {
    return { actionType, itemType: 'task' as const, itemId, listId, folderId, itemName };
  });
  noteActivity(context, ...deeds);
}

const completion = ({ now }: Context, status: TaskStatus): Pick<Item, 'status' | 'completedAt'> => ({
  status,
  completedAt: status === 'complete' ? now().toISOString() : null,
});

function fieldsOf(context: Context, input: TaskInput, listId: string, before?: TodoDetails): Partial<Item> {
  const fields = definedFields<TodoDetails & Pick<Item, 'numberOf' | 'measurement'>>({
    name: input.name ?? undefined,
    emoji: toEmoji(input.emoji),
    description: input.description,
    location: input.location,
    assigneeIds: mergedPeople(context, 'userIds', input.userIds, before?.assigneeIds),
    numberOf: input.numberOf,
    measurement: input.measurement,
    minutesBefore: input.minutesBefore ?? undefined,
    notifyType: input.notifyType,
    sectionId: sectionOf(context, listId, input),
  });
  return {
    ...fields,
    ...dateFields(context, input),
    ...(input.status && completion(context, input.status)),
  };
}

/** Makes new to-dos, which stand in the given order before all others of their list. */
export function createTasks(
  context: Context,
  list: ListRecord,
  inputs: readonly TaskInput[],
  origin?: Schedule,
): Item[] {
  const wanted = inputs.map((input) => ({
    name: '',
    sectionId: sectionFor(context.store, list, input.name ?? ''),
    ...(origin && { id: origin.id, ...commonOf(origin, list) }),
    ...fieldsOf(context, input, list.id, origin),
  }));
  const items = addItems(context, list, wanted);
  tell(context, 'created', ...items);
  toolChanged(context, list.id);
  return items;
}

/** A repeating to-do that it is made from goes on as this one. */
export function createTask(context: Context, input: TaskInput, origin?: Schedule): Item {
  if (input.taskScheduleId)
    return editOccurrence(context, openSchedule(context, input.taskScheduleId), input);
  const list = listFor(context, input, origin);
  if (origin) destroySchedule(context, origin.id);
  return createTasks(context, list, [input], origin)[0] as Item;
}

/** Changes an occurrence by itself. The dates of the input say which one is meant. */
function editOccurrence(
  context: Context,
  schedule: Schedule,
  { startDate, endDate, occurringOn, ...input }: TaskInput,
): Item {
  const own = takeOut(context, schedule, (schedule.originalStartDate && startDate) || occurringOn);
  return editTask(context, own.id, input);
}

export function editTask(context: Context, id: string, input: TaskInput): Item {
  const { store } = context;
  const before = openItem(context, id);
  const list = listFor(context, input, before);
  let change: Partial<Item> = fieldsOf(context, input, list.id, before);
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
): Item | undefined {
  const { store } = context;
  const { status, sortOrder, sectionId } = input;
  const isSchedule = taskType === 'TaskSchedule';
  const record = isSchedule ? openSchedule(context, id) : openItem(context, id);
  const list = openList(context, record.listId);
  const change = sectionId === undefined ? {} : { sectionId: sectionIn(store, list.id, sectionId) };
  let task: Item | undefined;
  if (isSchedule) {
    const schedule = store.table('schedules').update(id, change);
    const instance = (schedule.originalStartDate && input.instanceStartDate) || input.instanceOccurringOn;
    if (status) task = setStatusOfOccurrence(context, schedule, instance, status);
  } else {
    const finished = status && status !== (record as Item).status ? completion(context, status) : {};
    task = store.table('items').update(id, { ...change, ...finished });
  }
  if (task && status) tell(context, status === 'complete' ? 'completed' : 'incompleted', task);
  if (sortOrder != null) placeInSection(context, list, id, sortOrder);
  toolChanged(context, list.id);
  return task;
}

/** A finished occurrence becomes a to-do of its own; opening it again gives it back to the series. */
function setStatusOfOccurrence(
  context: Context,
  schedule: Schedule,
  instance: string | null | undefined,
  status: TaskStatus,
): Item | undefined {
  const own = (status === 'complete' ? takeOut : giveBack)(context, schedule, instance);
  if (!own || own.status === status) return own;
  return context.store.table('items').update(own.id, completion(context, status));
}

export function destroyTask(context: Context, id: string): void {
  const item = openItem(context, id);
  tell(context, 'deleted', item);
  context.store.table('items').delete(id);
  toolChanged(context, item.listId);
}
