import type { ReminderData } from './plannedReminders';

/** A to-do that is ticked off, though the server doesn't know it yet. Of a series, one day is. */
export interface DoneToDo {
  id: string;
  day?: string | null | undefined;
}

type ToDos = Pick<ReminderData, 'tasks' | 'taskSchedules'>;

export function withoutDone({ tasks, taskSchedules }: ToDos, done: readonly DoneToDo[]): ToDos {
  const daysOf = (seriesId: string) => done.flatMap(({ id, day }) => (id === seriesId && day) || []);
  return {
    tasks: tasks?.filter(({ id }) => !done.some((toDo) => toDo.id === id)) ?? null,
    taskSchedules:
      taskSchedules?.map((series) => ({
        ...series,
        exdates: [...(series.exdates ?? []), ...daysOf(series.id)],
      })) ?? null,
  };
}
