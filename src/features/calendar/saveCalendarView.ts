import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';

/** Shows the calendar in another view, from now on. */
export function saveCalendarView(calendarView: CalendarViewName) {
  const from = getSettingsValue('calendar').calendarView;
  Analytics.track('calendar_view_changed', { from, to: calendarView });
  return saveSettingsFields('calendar', { calendarView });
}
