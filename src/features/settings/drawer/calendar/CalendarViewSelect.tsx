import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { CALENDAR_VIEWS, calendarViews } from '@/core/config/calendarViewKinds';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { saveCalendarView } from '@/features/calendar/saveCalendarView';
import { SectionLabel } from '../SectionLabel';
import { ViewButton } from '../ViewButton';

export function CalendarViewSelect({ onPressCalendarView }: { onPressCalendarView: () => void }) {
  const { calendarView } = useReactiveSettings('calendar');
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  return (
    <>
      <SectionLabel label="Calendars" />
      {calendarViews.map((view) => (
        <ViewButton
          key={view}
          label={CALENDAR_VIEWS[view].label}
          glyph={CALENDAR_VIEWS[view].icon}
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
