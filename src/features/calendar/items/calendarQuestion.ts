import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { getUserIdsAndGoogleVariablesForEventsQuery } from '@/core/dates/eventRules';

/** What the server is asked for some days. */
export function calendarQuestion(startDate: Date, endDate: Date) {
  const [date, last] = [getCalendarEventKeyFromDate(startDate), getCalendarEventKeyFromDate(endDate)];
  return {
    ...getUserIdsAndGoogleVariablesForEventsQuery(),
    date,
    endDate: last,
    mealPlanQuery: `start_date:${date} end_date:${last} list_type:MealPlan`,
  };
}
