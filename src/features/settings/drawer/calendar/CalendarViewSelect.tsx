import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { CalendarViewName } from '@/core/dates/calendarViews';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import type { GlyphName } from '@/design/icons/Icon';
import { saveCalendarView } from '@/features/calendar/saveCalendarView';
import { SectionLabel } from '../SectionLabel';
import { ViewButton } from '../ViewButton';

const VIEWS: readonly [CalendarViewName, string, GlyphName][] = [
  ['timeline', 'Timeline', 'CalendarTimelineView'],
  ['schedule', 'Schedule', 'CalendarScheduleView'],
  ['split-schedule', 'Schedule (Side-by-side)', 'CalendarSplitScheduleView'],
  ['day', 'Day', 'CalendarDayView'],
  ['side-by-side-day', 'Day (Side-by-side)', 'CalendarDayView'],
  ['week', 'Week', 'CalendarWeekView'],
  ['weekends', 'Weekends', 'CalendarWeekendsView'],
  ['month', 'Month', 'CalendarMonthView'],
];

export function CalendarViewSelect({ onPressCalendarView }: { onPressCalendarView: () => void }) {
  const { calendarView } = useReactiveSettings('calendar');
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  return (
    <>
      <SectionLabel label="Calendars" />
      {VIEWS.map(([view, label, glyph]) => (
        <ViewButton
          key={view}
          label={label}
          glyph={glyph}
          isCurrent={view === calendarView}
          onPress={() => saveCalendarView(view).then(onPressCalendarView)}
        />
      ))}
      {canOpen('CalendarCompareView') ? (
        <ViewButton
          label="Compare"
          glyph="CalendarCompare"
          onPress={() => {
            onPressCalendarView();
            navigation.navigate('CalendarCompareView');
          }}
        />
      ) : null}
    </>
  );
}
