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

/** How many of them are shown; nothing before they are known. What is hidden may have gone since. */
function countShown<T>(
  all: readonly T[] | undefined,
  isShown: (one: T) => boolean,
  one: string,
  several: string,
) {
  const number = all?.filter(isShown).length;
  return number === undefined ? undefined : `${number} ${number === 1 ? one : several}`;
}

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
  const { allDiscussionUsers, isLoading } = useAllDiscussionUsers();
  const filters = [
    {
      screen: 'Folders',
      label: 'Folders',
      description: countShown(
        currentUser && (currentUser.discussions ?? []),
        ({ externalChatId }) => !excludedFolders[externalChatId ?? ''],
        'folder',
        'folders',
      ),
    },
    {
      screen: 'People',
      label: 'Family',
      description: countShown(
        isLoading ? undefined : allDiscussionUsers,
        ({ id }) => !excludedPeople.includes(id),
        'person',
        'people',
      ),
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
