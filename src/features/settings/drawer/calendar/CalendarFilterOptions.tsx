import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { days } from '@/core/dates/weekdays';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { SettingButton } from '@/design/buttons/SettingButton';
import { allCalendarIntegrations } from '@/features/calendar/outsideCalendars/providers';
import { useCalendarIntegration } from '@/features/calendar/outsideCalendars/useCalendarIntegration';
import { SectionLabel } from '../SectionLabel';

const count = (number: number, one: string, several: string) => `${number} ${number === 1 ? one : several}`;

function useShownCalendars(): string | undefined {
  const { excludedCalendars } = useReactiveSettings('calendar');
  const { accounts } = useCalendarIntegration();
  const shown = allCalendarIntegrations.filter(
    ({ providerName }) => accounts[providerName].connected && excludedCalendars[providerName]?.length === 0,
  );
  return shown.length > 1 ? `${shown.length} calendars` : shown[0]?.name;
}

/** Whose items the calendar shows, and from which folders. */
export function CalendarFilterOptions() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { excludedFolders, excludedPeople, weekViewDays } = useReactiveSettings('calendar');
  const { currentUser } = useCurrentUser();
  const { allDiscussionUsers } = useAllDiscussionUsers();
  const folders = currentUser?.discussions?.length ?? 0;
  const filters = [
    {
      screen: 'Folders',
      label: 'Folders',
      description: count(
        folders && Math.max(0, folders - Object.keys(excludedFolders).length),
        'folder',
        'folders',
      ),
    },
    {
      screen: 'People',
      label: 'Family',
      description: count(Math.max(0, allDiscussionUsers.length - excludedPeople.length), 'person', 'people'),
    },
    { screen: 'Calendars', label: 'External calendars', description: useShownCalendars() },
    {
      screen: 'DaysOfTheWeek',
      label: 'Choose week days',
      description:
        weekViewDays.length === days.length
          ? 'All days'
          : days.filter((_, day) => weekViewDays.includes(day)).join(', '),
    },
  ] as const;
  return (
    <>
      <SectionLabel label="Calendar filters" />
      {filters.map(({ screen, ...row }) => (
        <SettingButton
          key={screen}
          {...row}
          showChevron
          onPress={() => navigation.navigate('CalendarSettingsStack', { screen })}
        />
      ))}
    </>
  );
}
