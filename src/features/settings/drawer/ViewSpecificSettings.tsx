import { useReactiveSettings } from '@/core/state/settings';
import { CalendarFilterOptions } from './calendar/CalendarFilterOptions';
import { CalendarPreferences } from './calendar/CalendarPreferences';
import { CalendarViewSelect } from './calendar/CalendarViewSelect';
import { CalendarWeekViewOptions } from './calendar/CalendarWeekViewOptions';
import { FolderOptions } from './FolderOptions';
import { InboxOptions } from './InboxOptions';
import { TodosScreenOptions } from './TodosScreenOptions';

export interface ViewSpecificSettingsProps {
  /** The tab that opened the drawer. */
  routeName: string;
  onPressCloseDrawer: () => void;
}

export function ViewSpecificSettings({ routeName, onPressCloseDrawer }: ViewSpecificSettingsProps) {
  if (routeName === 'Calendar') return <CalendarOptions onPressCloseDrawer={onPressCloseDrawer} />;
  if (routeName === 'Todos') return <TodosScreenOptions />;
  if (routeName === 'MessagesStack') return <InboxOptions onPressCloseDrawer={onPressCloseDrawer} />;
  if (routeName === 'Folders') return <FolderOptions onPressCloseDrawer={onPressCloseDrawer} />;
  return null;
}

function CalendarOptions({ onPressCloseDrawer }: { onPressCloseDrawer: () => void }) {
  const { calendarView } = useReactiveSettings('calendar');
  return (
    <>
      <CalendarViewSelect onPressCalendarView={onPressCloseDrawer} />
      {calendarView === 'week' ? <CalendarWeekViewOptions onPressCloseDrawer={onPressCloseDrawer} /> : null}
      <CalendarFilterOptions />
      <CalendarPreferences />
    </>
  );
}
