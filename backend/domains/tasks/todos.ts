// The to-dos of all folders at once.
import { folderIdsOf, peopleAround } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, startOfDay } from '../../dates/dates.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { Item, ListRecord, Schedule } from '../../records.ts';
import type { QueryTodosArgs } from '../../types.generated.ts';
import {
  byDueDate,
  dueOf,
  placeKeyOf,
  type Row,
  recordOf,
  rowsOf,
  statusOf,
  type Window,
} from '../lists/rows.ts';

const UNASSIGNED = 'unassigned';

export function todoLists(context: Context): ListRecord[] {
  const { store } = context;
  const isOpen = (folderId: string) => store.table('folders').get(folderId)?.archivedAt === null;
  return [...folderIdsOf(context, context.viewer.id)]
    .filter(isOpen)
    .flatMap((folderId) => store.table('lists').where('folderId', folderId))
    .filter(({ kind }) => kind === 'TaskList');
}

export const allTodos = (context: Context, window?: Window): Row[] =>
  todoLists(context).flatMap((list) => rowsOf(context, list, window));

/** In the order that the viewer has made. What is new since then comes first, the newest on top. */
export function inOwnOrder({ viewer }: Context, rows: Row[]): Row[] {
  const places = new Map(viewer.todoSort.order.map((key, index) => [key, index]));
  const place = (row: Row) => places.get(placeKeyOf(row)) ?? -1;
  return rows.sort(
    (a, b) => place(a) - place(b) || recordOf(b).createdAt.localeCompare(recordOf(a).createdAt),
  );
}

/** Whether a to-do is due within the days asked for and, with an end time, late by then. */
function isDue(context: Context, row: Row, { startDate, endDate, endTime }: QueryTodosArgs): boolean {
  if (!startDate && !endDate) return true;
  const due = dueOf(context, row);
  if (!due) return false;
  const { timeZone } = context.viewer;
  if (startDate && due.at < startOfDay(startDate, timeZone)) return false;
  if (endDate && due.at >= startOfDay(addDays(endDate, 1), timeZone)) return false;
  return !endTime || (due.until === due.at ? due.at < Date.parse(endTime) : due.until <= Date.parse(endTime));
}

export function findTodos(context: Context, filter: Filter, args: QueryTodosArgs): Row[] {
  const people = filter.list('user_id');
  const statuses = filter.list('status');
  const folders = filter.list('discussion_id');
  const without = filter.list('-discussion_id');
  // What is left of somebody who has gone is anybody's: nobody could choose them any more.
  const present = new Set(peopleAround(context, context.viewer).map(({ id }) => id));
  const ownersOf = ({ assigneeIds }: Item | Schedule) => {
    const owners = assigneeIds.filter((id) => present.has(id));
    return owners.length > 0 ? owners : [UNASSIGNED];
  };
  const rows = allTodos(context, { from: args.startDate, to: args.endDate }).filter((row) => {
    const record = recordOf(row);
    const { folderId } = record;
    return (
      (!statuses || statuses.includes(statusOf(row))) &&
      (!people || ownersOf(record).some((id) => people.includes(id))) &&
      (!folders || folders.includes(folderId)) &&
      !without?.includes(folderId) &&
      isDue(context, row, args)
    );
  });
  const sorted = sortTodos(context, rows, filter.text('sort'));
  return filter.flag('reverse') ? sorted.reverse() : sorted;
}

function sortTodos(context: Context, rows: Row[], sort: string | undefined): Row[] {
  if (sort === 'custom') return inOwnOrder(context, rows);
  if (sort === 'completed_at') {
    const completed = (row: Row) => row.item?.completedAt ?? '';
    return rows.sort((a, b) => completed(a).localeCompare(completed(b)));
  }
  return byDueDate(context, rows);
}
