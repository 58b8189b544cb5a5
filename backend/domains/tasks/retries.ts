import { ifOpen, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Item, Schedule } from '../../records.ts';
import { savesOf } from '../../repeatingTries.ts';
import { isNew, once } from '../../tries.ts';
import type { EditTaskPartialInput, TaskInput, TaskScheduleInput } from '../../types.generated.ts';
import { createSchedule, editSchedule } from './schedules.ts';
import { createTask, createTasks, editTask, editTaskPartial } from './tasks.ts';

type Todo = Item | Schedule;

const find = (context: Context, id: string): Todo | undefined =>
  ifOpen(context, context.store.table('items').get(id) ?? context.store.table('schedules').get(id));

export const { saveSingle: saveTask, saveSeries: saveSchedule } = savesOf<
  Item,
  Schedule,
  TaskInput,
  TaskScheduleInput
>({
  find,
  createSingle: createTask,
  createSeries: (context, input, origin) =>
    createSchedule(context, origin ? { ...input, createdFromTaskId: origin.id } : input),
  editSingle: (context, task, input) => editTask(context, task.id, input),
  editSeries: (context, series, input) => editSchedule(context, series.id, input),
});

/** Saves several to-dos of a list. What is new is made in one go: each by itself would look through the whole list. */
export function saveTasks(
  context: Context,
  listId: string,
  inputs: readonly TaskInput[],
): (Item | undefined)[] {
  const isFresh = (input: TaskInput) => !input.taskScheduleId && isNew(context, input);
  const keyOf = (input: TaskInput) => input.idempotencyKey || input;
  const fresh = new Map(inputs.filter(isFresh).map((input) => [keyOf(input), input]));
  const items = fresh.size > 0 ? createTasks(context, openList(context, listId), [...fresh.values()]) : [];
  const made = new Map([...fresh.keys()].map((key, index) => [key, items[index]]));
  return inputs.map((input) =>
    saveTask(
      context,
      { ...input, listId },
      (_, again) => made.get(keyOf(input)) ?? createTask(context, again),
    ),
  );
}

/** Somebody may have opened again what was ticked, while nobody knew that the tick had arrived. */
export function saveTick(context: Context, input: EditTaskPartialInput) {
  const tick = () => editTaskPartial(context, input);
  const asked = { ...input, idempotencyKey: context.retryKey };
  const todo = once<typeof asked, Todo>(context, asked, { make: tick, find, change: tick });
  const schedule = context.store.table('schedules').get(input.id);
  return { task: todo && !('rrule' in todo) ? todo : undefined, taskSchedule: ifOpen(context, schedule) };
}
