import { visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, MINUTE, readDay, startOfDay } from '../../dates/dates.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { Item, Schedule } from '../../records.ts';
import { ringsForMaker } from '../../ringing.ts';
import type { QueryTaskSchedulesArgs, QueryTasksArgs, Resolvers } from '../../types.generated.ts';
import { dueOf, keyOf, toListItem } from '../lists/rows.ts';
import { openItem, openSchedule } from './input.ts';
import { callOff } from './occurrences.ts';
import { seenFrom, shownRule, shownStart } from './otherClocks.ts';
import { saveSchedule, saveTask, saveTick } from './retries.ts';
import { destroySchedule, editSchedule } from './schedules.ts';
import { destroyTask, editTask } from './tasks.ts';
import { findTodos, todoLists } from './todos.ts';

/** Whose to-dos are asked for; nobody named stands for everybody. */
function concerns(
  context: Context,
  item: Item | Schedule,
  { userIds, excludedUserIds, ownerId }: QueryTaskSchedulesArgs,
): boolean {
  const { assigneeIds, createdById } = item;
  if (assigneeIds.some((id) => excludedUserIds?.includes(id))) return false;
  if (userIds.length === 0) return true;
  return (
    assigneeIds.some((id) => userIds.includes(id)) ||
    (createdById === ownerId && ringsForMaker(context, assigneeIds, item))
  );
}

function findTasks(context: Context, args: QueryTasksArgs): Item[] {
  const { timeZone } = context.viewer;
  const [first, last] = [
    readDay(args.startDate, timeZone),
    readDay(args.endDate ?? args.startDate, timeZone),
  ];
  // Days are those of the device, which may be far from where its person last signed in: it files them by itself.
  const [from, to] = [first && addDays(first, -1), last && addDays(last, 1)];
  const isIn = (item: Item) => {
    const due = dueOf(context, { item });
    if (!due) return false;
    return (
      (!from || due.until > startOfDay(from, timeZone) || due.at >= startOfDay(from, timeZone)) &&
      (!to || due.at < startOfDay(addDays(to, 1), timeZone))
    );
  };
  return todoLists(context)
    .flatMap(({ id }) => context.store.table('items').where('listId', id))
    .filter(
      (item) =>
        (!args.status || item.status === args.status) &&
        concerns(context, item, args) &&
        (!(from || to) || isIn(item)),
    );
}

export const tasks = {
  Query: {
    todos: (_, args, context) => {
      const rows = findTodos(context, new Filter(args.query), args);
      const { nodes, ...rest } = page(rows, args, keyOf);
      return { ...rest, nodes: nodes.map((row) => toListItem(context, row)) };
    },
    tasks: (_, args, context) => findTasks(context, args),
    taskSchedules: (_, args, context) =>
      todoLists(context)
        .flatMap(({ id }) => context.store.table('schedules').where('listId', id))
        .filter((schedule) => concerns(context, schedule, args)),
    task: (_, { id }, context) => openItem(context, id),
    taskSchedule: (_, { id }, context) => openSchedule(context, id),
  },
  Mutation: {
    createTask: (_, { input }, context) => ({ task: saveTask(context, input.taskInput) }),
    editTask: (_, { input }, context) => ({
      task: saveTask(context, input.taskInput, (_, changes) => editTask(context, input.taskId, changes)),
    }),
    editTaskPartial: (_, { input }, context) => saveTick(context, input),
    destroyTask: (_, { input: { taskId } }, context) => {
      destroyTask(context, taskId);
      return { taskId };
    },
    createTaskSchedule: (_, { input }, context) => ({
      taskSchedule: saveSchedule(context, input.taskScheduleInput),
    }),
    editTaskSchedule: (_, { input }, context) => ({
      taskSchedule: saveSchedule(context, input.taskScheduleInput, (_, changes) =>
        editSchedule(context, input.taskScheduleId, changes),
      ),
    }),
    destroyTaskSchedule: (_, { input: { taskScheduleId } }, context) => {
      destroySchedule(context, taskScheduleId);
      return { taskScheduleId };
    },
    excludeTask: (_, { input }, context) => ({
      taskSchedule: callOff(
        context,
        openSchedule(context, input.taskScheduleId),
        input.date || input.dateTime,
      ),
    }),
  },
  Tasks: {
    occurringOn: (item, _, context) => shownStart(context, item),
    discussion: ({ folderId }, _, context) => visibleFolder(context, folderId),
    users: ({ assigneeIds }, _, { store }) => store.table('people').getAll(assigneeIds),
    taskSchedule: ({ scheduleId }, _, context) => {
      const schedule = context.store.table('schedules').get(scheduleId);
      return visibleFolder(context, schedule?.folderId) && schedule;
    },
    reminders: (item, _, context) => {
      const due = dueOf(context, { item });
      return due ? item.minutesBefore.map((lead) => new Date(due.at - lead * MINUTE).toISOString()) : [];
    },
  },
  TaskSchedule: {
    originalOccurringOn: (schedule, _, context) => seenFrom(context, schedule).originalOccurringOn,
    rrule: (schedule, _, context) => shownRule(context, schedule),
    exdates: (schedule, _, context) => seenFrom(context, schedule).exdates,
    discussion: ({ folderId }, _, context) => visibleFolder(context, folderId),
    users: ({ assigneeIds }, _, { store }) => store.table('people').getAll(assigneeIds),
  },
} satisfies Resolvers;
