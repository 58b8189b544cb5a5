import { SECTION_TITLE_PREFIX } from '@/core/config/constants';
import type { TaskStatus } from '@/graphql/operations.generated';
import type { TranslatedTask } from './taskRecords';
import { trimTitle } from './trimTitle';

/** Hides a to-do as soon as one of its people is hidden. */
export function tasksByUserIds<T extends Pick<TranslatedTask, 'users'>>(
  tasks: readonly T[],
  excluded?: readonly string[] | null,
): readonly T[] {
  if (!excluded?.length) return tasks;
  return tasks.filter(({ users }) => !users?.some((user) => excluded.includes(user.id ?? '0')));
}

export function tasksByFolderIds<T extends Pick<TranslatedTask, 'discussion'>>(
  tasks: readonly T[],
  excluded?: Record<string, unknown> | null,
): readonly T[] {
  if (!excluded || Object.keys(excluded).length === 0) return tasks;
  return tasks.filter(({ discussion }) => excluded[discussion?.externalChatId ?? ''] === undefined);
}

interface DayOfTasks<T> {
  allDayTasks?: readonly (T | null | undefined)[];
  scheduledTasks?: readonly T[];
}

/** A to-do of two people is listed under both. */
export function mapTasksToUserId<T extends Pick<TranslatedTask, 'users'>>(
  days: Record<string, DayOfTasks<T>>,
): Record<string, T[]> {
  const tasks: Record<string, T[]> = {};
  for (const { allDayTasks = [], scheduledTasks = [] } of Object.values(days))
    for (const task of [...allDayTasks, ...scheduledTasks])
      for (const { id } of task?.users ?? []) tasks[id] = [...(tasks[id] ?? []), task as T];
  return tasks;
}

export function tasksCountByStatus(tasks: readonly { status?: TaskStatus | null }[] = []) {
  const counts = { pending: 0, complete: 0, total: 0 };
  for (const { status } of tasks) {
    counts[status ?? 'pending']++;
    counts.total++;
  }
  return counts;
}

export const isSectionHeaderItem = (row: string | { key?: string | null } | null | undefined): boolean =>
  Boolean((typeof row === 'string' ? row : row?.key)?.startsWith(SECTION_TITLE_PREFIX));

interface GroupedRow {
  key?: string | null;
  emoji?: string | null;
  name?: string | null;
}

export const translateGroupedTasksToShareableText = (rows: readonly GroupedRow[]): string =>
  rows
    .map((row) => (isSectionHeaderItem(row) ? `\n-- ${row.name} --` : `•${trimTitle(row.emoji, row.name)}`))
    .join('\n');
