import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { TodosSettings } from './todosQuery';

const DAYS_AHEAD: Record<string, number> = { tomorrow: 1, next_seven_days: 7, next_fourteen_days: 14 };

/** When a to-do is due that somebody adds while the tab shows a range of days. */
export function newTodoDates({ sortType, dateRange }: Pick<TodosSettings, 'sortType' | 'dateRange'>) {
  const now = new Date();
  const isByDate = sortType === 'due_date';
  const day = format(
    addDays(now, isByDate ? (DAYS_AHEAD[dateRange ?? ''] ?? 0) : 0),
    dateDisplayFormat.numeric,
  );
  const occurringOn = isByDate ? addDays(new Date(day), 1) : now;
  return { startDate: day, endDate: day, occurringOn: occurringOn.toISOString() };
}
