import type { CalendarViewName } from '@/core/dates/calendarViews';
import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';

/** Shows the calendar in another view, from now on. */
export function saveCalendarView(calendarView: CalendarViewName) {
  const calendar = getSettingsValue('calendar');
  Analytics.track('calendar_view_changed', { from: calendar.calendarView, to: calendarView });
  return saveLocalSettings({ calendar: { ...calendar, calendarView } });
}
