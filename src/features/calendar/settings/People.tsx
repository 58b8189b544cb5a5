import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import type { Routes } from '@/core/navigation/routes';
import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { BackHeader } from '@/design/headers/BackHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { FilterList } from './FilterList';

function togglePerson(id: string): void {
  const { excludedPeople } = getSettingsValue('calendar');
  const others = excludedPeople.filter((other) => other !== id);
  saveSettingsFields('calendar', {
    excludedPeople: others.length < excludedPeople.length ? others : [...others, id],
  });
}

/** The people whose events and to-dos the calendar shows. */
export function People() {
  useScreenHeader(
    <BackHeader title="Family" titleWidthRatio={1} RightAlignedComponent={<AddFamilyButton />} />,
  );
  const { excludedPeople } = useReactiveSettings('calendar');
  const { allDiscussionUsers } = useAllDiscussionUsers();
  return (
    <FilterList>
      {allDiscussionUsers.map(({ id, firstName, lastName, avatarUrl }) => (
        <OptionToggleButton
          key={id}
          label={[firstName, lastName].filter(Boolean).join(' ')}
          LeftAlignedComponent={<Avatar variant="medium" name={firstName} uri={avatarUrl} />}
          selected={!excludedPeople.includes(id)}
          onPress={() => togglePerson(id)}
        />
      ))}
    </FilterList>
  );
}

function AddFamilyButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <TextButton label="Add family" onPress={() => navigation.navigate('InviteStack', { screen: 'Invite' })} />
  );
}
