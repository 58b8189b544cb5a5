import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useController } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { Button } from '@/design/buttons/Button';
import { sortByFirstName } from './sortByFirstName';
import { useCandidates } from './useCandidates';
import { usePeoplePicks } from './usePeoplePicks';

interface ForWhoFieldProps {
  /** The field holds a list of user ids. */
  name: string;
  /** Only the members of this folder can be chosen. */
  selectedDiscussionId?: string | undefined;
  placeholderText?: string;
  minSelectedUsers?: number;
  disabled?: boolean;
}

export function ForWhoField({
  name,
  selectedDiscussionId,
  placeholderText,
  minSelectedUsers = 0,
  disabled = false,
}: ForWhoFieldProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { field } = useController({ name });
  const userIds: string[] = field.value ?? [];
  const candidates = useCandidates(selectedDiscussionId);

  const claimPicks = usePeoplePicks((picked) => {
    field.onChange(picked);
    field.onBlur();
  });
  const openSelector = () => {
    claimPicks();
    navigation.navigate('UserSelector', {
      value: userIds.join(','),
      selectedDiscussionId,
      minSelectedUsers,
    });
  };

  // People outside the folder can't be asked.
  const isKnown = selectedDiscussionId !== undefined && candidates !== undefined;
  const dropOutsiders = useEffectEvent(() => {
    const members = (candidates ?? []).map(({ id }) => id).filter((id) => userIds.includes(id));
    if (members.length !== userIds.length) field.onChange(members);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another folder has other members
  useEffect(() => {
    if (isKnown) dropOutsiders();
  }, [isKnown, selectedDiscussionId]);

  return (
    <Button
      alignItems="flex-start"
      accessibilityLabel="For who"
      disabled={disabled || !candidates}
      disabledOpacity={1}
      onPress={openSelector}
    >
      <FamilyAvatar
        variant="xsmall"
        maxLength={3}
        renderSpacer
        avatarOnly={!candidates}
        marginVertical="xs"
        emptyText={placeholderText}
        users={candidates?.filter(({ id }) => userIds.includes(id)).sort(sortByFirstName)}
      />
    </Button>
  );
}
