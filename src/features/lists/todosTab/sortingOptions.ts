import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import type { TodosSettings } from './todosQuery';

export interface SortingOption extends Pick<TodosSettings, 'sortType' | 'status'> {
  label: string;
  dateRange?: 'overdue' | 'today' | 'tomorrow' | 'next_seven_days' | 'next_fourteen_days' | null;
}

const byDueDate = { sortType: 'due_date', status: 'pending' };

export const sortingOptions: readonly SortingOption[] = [
  { label: 'Custom sort', sortType: 'custom', dateRange: null, status: 'pending' },
  { label: 'Sort by date', ...byDueDate, dateRange: null },
  { label: 'Overdue', ...byDueDate, dateRange: 'overdue' },
  { label: 'Completed', sortType: 'completed_at', status: 'complete' },
  { label: 'Today', ...byDueDate, dateRange: 'today' },
  { label: 'Tomorrow', ...byDueDate, dateRange: 'tomorrow' },
  { label: 'Next 7 days', ...byDueDate, dateRange: 'next_seven_days' },
  { label: 'Next 14 days', ...byDueDate, dateRange: 'next_fourteen_days' },
];

type Choice = Pick<TodosSettings, 'sortType' | 'dateRange'>;

/** Stored settings know an absent range only as none. */
export const isChosen = (option: SortingOption, { sortType, dateRange }: Choice): boolean =>
  option.sortType === sortType && (option.dateRange ?? null) === (dateRange ?? null);

const nameOf = ({ sortType, dateRange }: Choice) => `${sortType}|${dateRange}`;

export function chooseSorting({ sortType, dateRange, status }: SortingOption): void {
  const from = nameOf(getSettingsValue('todosScreen'));
  Analytics.track('todos_screen_sorting_changed', { from, to: nameOf({ sortType, dateRange }) });
  saveSettingsFields('todosScreen', { sortType, dateRange, status });
}
