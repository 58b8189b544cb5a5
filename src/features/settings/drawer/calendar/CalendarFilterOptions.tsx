import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { days } from '@/core/dates/weekdays';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { SectionLabel } from '../SectionLabel';
import { SettingButton } from '../SettingButton';

const count = (number: number, one: string, several: string) => `${number} ${number === 1 ? one : several}`;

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
    {
      screen: 'DaysOfTheWeek',
      label: 'Choose week days',
      description:
        weekViewDays.length === days.length
          ? 'All days'
          : days.filter((_, day) => weekViewDays.includes(day)).join(', '),
    },
  ];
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
