// Which to-dos the To-dos tab asks for. The answers of all that change a to-do refetch the same entries of the cache.
import { addDays, format } from 'date-fns';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import {
  reactiveCurrentUserId,
  reactiveOverdueAsOfDate,
  reactiveTodosScreenQueryVar,
} from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import type { Settings } from '@/core/state/settingsDefaults';
import type { AllTodosQueryVariables, TodoCountsQueryVariables } from '@/graphql/operations.generated';

export type TodosSettings = Settings['todosScreen'];

interface DateWindow {
  startDate?: string;
  endDate?: string;
  endTime?: string | null;
}

const dayFromNow = (days: number) => format(addDays(new Date(), days), dateDisplayFormat.numeric);

function rewriteQuery(query: string, updates: Readonly<Record<string, string>>): string {
  const terms = query.split(' ').map((term) => {
    const [key = '', value = ''] = term.split(':');
    return [key, updates[key] ?? value] as const;
  });
  const fixed = terms.filter(([key]) => key !== 'reverse').map((term) => term.join(':'));
  const isComplete = terms.some(([key, value]) => key === 'status' && value === 'complete');
  return [...fixed, ...(isComplete ? ['reverse:true'] : [])].join(' ');
}

/** Replaces terms of the tab's query. */
export function updateSortingQuery(updates: Readonly<Record<string, string>>): string {
  const query = rewriteQuery(reactiveTodosScreenQueryVar(), updates);
  if (query !== reactiveTodosScreenQueryVar()) reactiveTodosScreenQueryVar(query);
  return query;
}

export function getDateTimeQueryVariablesByDateRange(
  overdueAsOf: Date | undefined,
  dateRange: string | null | undefined,
): DateWindow {
  const days = (from: number, to: number): DateWindow => ({
    startDate: dayFromNow(from),
    endDate: dayFromNow(to),
    endTime: null,
  });
  switch (dateRange) {
    case 'overdue': {
      const endTime = (overdueAsOf ?? reactiveOverdueAsOfDate()).toISOString();
      return { startDate: '1970-01-01', endDate: dayFromNow(0), endTime };
    }
    case 'today':
      return days(0, 0);
    case 'tomorrow':
      return days(1, 1);
    case 'next_seven_days':
      return days(0, 7);
    case 'next_fourteen_days':
      return days(0, 14);
    default:
      return {};
  }
}

const userTerm = ({ userIds }: TodosSettings) => userIds?.join(',') ?? reactiveCurrentUserId() ?? '';

const termsOf = (settings: TodosSettings) => ({
  user_id: userTerm(settings),
  sort: settings.sortType,
  status: settings.status,
});

/** For the list of the tab; its query becomes that of the tab. */
export function buildQueryVariablesFromSettings(
  settings: TodosSettings = getSettingsValue('todosScreen'),
  overdueAsOf?: Date,
): AllTodosQueryVariables {
  return {
    first: DEFAULT_PAGINATION_SIZE,
    query: updateSortingQuery(termsOf(settings)),
    ...getDateTimeQueryVariablesByDateRange(overdueAsOf, settings.dateRange),
  };
}

/** Tells whether anything is overdue, whatever the tab shows. */
export function getOverdueCheckVariables(
  settings: TodosSettings = getSettingsValue('todosScreen'),
): AllTodosQueryVariables {
  const terms = { ...termsOf(settings), sort: 'due_date', status: 'pending' };
  return {
    first: 1,
    query: rewriteQuery(reactiveTodosScreenQueryVar(), terms),
    ...getDateTimeQueryVariablesByDateRange(undefined, 'overdue'),
  };
}

export function getTodoCountsQueryVariables(
  overdueAsOf?: Date,
  settings: TodosSettings = getSettingsValue('todosScreen'),
): TodoCountsQueryVariables {
  return {
    endTime: getDateTimeQueryVariablesByDateRange(overdueAsOf, 'overdue').endTime,
    todayStartDate: dayFromNow(0),
    oneDayFromNow: dayFromNow(0),
    tomorrowStartDate: dayFromNow(1),
    twoDaysFromNow: dayFromNow(1),
    sevenDaysFromNow: dayFromNow(7),
    fourteenDaysFromNow: dayFromNow(14),
    dueDateQueryString: `user_id:${userTerm(settings)} sort:due_date status:pending -discussion_id: todo_counts:true`,
  };
}

export const updateOverdueAsOfDate = (): void => void reactiveOverdueAsOfDate(new Date());
