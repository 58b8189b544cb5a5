// To-dos that are sent again. Meanwhile one may have begun to repeat, by its person or by somebody else.
import { ifOpen } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Item, Schedule } from '../../records.ts';
import { once } from '../../tries.ts';
import type { EditTaskPartialInput, TaskInput, TaskScheduleInput } from '../../types.generated.ts';
import { listFor } from './input.ts';
import { createSchedule, editSchedule } from './schedules.ts';
import { createTask, editTask, editTaskPartial } from './tasks.ts';

type Todo = Item | Schedule;
type Make<Input> = (context: Context, input: Input) => Todo;

const asSingle = (todo: Todo | undefined) => (todo && !('rrule' in todo) ? todo : undefined);
const asSchedule = (todo: Todo | undefined) => (todo && 'rrule' in todo ? todo : undefined);

const find = (context: Context, id: string): Todo | undefined =>
  ifOpen(context, context.store.table('items').get(id) ?? context.store.table('schedules').get(id));

/** Makes a to-do, or changes the one that `make` does. */
export const saveTask = (context: Context, task: TaskInput, make: Make<TaskInput> = createTask) =>
  asSingle(
    once<TaskInput, Todo>(context, task, {
      make,
      find,
      change(_, found, changes, wasAsked) {
        const input = { ...changes, listId: listFor(context, changes, found).id };
        if (!('rrule' in found)) editTask(context, found.id, input);
        else if (wasAsked('rrule')) createTask(context, input, found);
        else editSchedule(context, found.id, input);
      },
    }),
  );

export const saveSchedule = (
  context: Context,
  schedule: TaskScheduleInput,
  make: Make<TaskScheduleInput> = createSchedule,
) =>
  asSchedule(
    once<TaskScheduleInput, Todo>(context, schedule, {
      make,
      find,
      change(_, found, changes) {
        const input = { ...changes, listId: listFor(context, changes, found).id };
        if ('rrule' in found) editSchedule(context, found.id, input);
        else createSchedule(context, { ...input, createdFromTaskId: found.id });
      },
    }),
  );

/** Somebody may have opened again what was ticked, while nobody knew that the tick had arrived. */
export function saveTick(context: Context, input: EditTaskPartialInput) {
  const tick = () => editTaskPartial(context, input);
  const asked = { ...input, idempotencyKey: context.retryKey };
  const todo = once<typeof asked, Todo>(context, asked, { make: tick, find, change: tick });
  return { task: asSingle(todo), taskSchedule: asSchedule(find(context, input.id)) };
}
