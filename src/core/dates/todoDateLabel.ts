import { endOfDay, format, isThisYear, max } from 'date-fns';
import { sendError } from '@/core/reporting/crashReporter';
import type { TodoListItemDataFragment } from '@/graphql/operations.generated';
import { dateDisplayFormat } from './dateDisplayFormat';
import { getSafeDateTimeAndOffsetValue } from './occurrenceFields';

interface DateLabel {
  dateTime?: Date;
  offset?: number;
  formattedTime?: string;
  formattedDate?: string;
}

export function getFormattedDateAndTime(
  occurringOn?: string | null,
  originalOccurringOn?: string | null,
  startDate?: string | null,
): DateLabel {
  const { dateTime, offset } = getSafeDateTimeAndOffsetValue(occurringOn, originalOccurringOn, startDate);
  if (!dateTime) return { offset };
  const { abbreviatedDayMonth, abbreviatedDayMonthYear, timeCondensedLower } = dateDisplayFormat;
  try {
    return {
      dateTime,
      offset,
      formattedTime: startDate ? undefined : format(dateTime, timeCondensedLower),
      formattedDate: format(dateTime, isThisYear(dateTime) ? abbreviatedDayMonth : abbreviatedDayMonthYear),
    };
  } catch (error) {
    const values = { dateTime, offset, occurringOn, originalOccurringOn, startDate };
    sendError(error, undefined, { fromFunction: 'getFormattedDateAndTime', ...values });
    return {};
  }
}

type Row = Pick<TodoListItemDataFragment, 'type' | 'occurringOn' | 'originalOccurringOn' | 'startDate'>;

/** When a row of a to-do list is due, as it says it; given another moment, it looks at the clock again. */
export function translateTodoListItemDataFragment(row: Row, asOf = new Date()) {
  const label = getFormattedDateAndTime(row.occurringOn, row.originalOccurringOn, row.startDate);
  const due = label.dateTime && (row.startDate ? endOfDay(label.dateTime) : label.dateTime);
  return {
    ...label,
    isRecurring: row.type === 'in-memory-task',
    isOverdue: due !== undefined && due < max([asOf, new Date()]),
  };
}
