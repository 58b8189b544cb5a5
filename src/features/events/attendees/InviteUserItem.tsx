import { getAttendeeStatusColor } from '@/core/dates/eventRules';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Avatar } from '@/design/avatars/Avatar';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { type AttendeeCandidate, getSafeInviteDisplayName, shownStatusOf } from './candidates';

interface InviteUserItemProps {
  candidate: AttendeeCandidate;
  isSelected: boolean;
  /** Off while somebody is searched for: a second tap must not take a person away again. */
  isRemovable: boolean;
  onPress: () => void;
}

export function InviteUserItem({ candidate, isSelected, isRemovable, onPress }: InviteUserItemProps) {
  const gutter = useSurfaceAwareGutters();
  const name = getSafeInviteDisplayName(candidate);
  const isSelf = candidate.id === reactiveCurrentUserId();
  return (
    <TouchableRow
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      alignItems="stretch"
      paddingHorizontal={gutter}
      paddingVertical="xs"
      columnGap="s"
      disabled={isSelected && !isRemovable}
      disabledOpacity={1}
      onPress={onPress}
    >
      <Box>
        <Avatar variant="small" uri={candidate.avatarUrl} name={name} />
        {isRemovable && (
          <Box position="absolute" top={-2} right={-2}>
            <Shape
              variant="circle"
              size={12}
              borderWidth={2}
              borderColor="white"
              backgroundColor={getAttendeeStatusColor(shownStatusOf(candidate))}
            />
          </Box>
        )}
      </Box>
      <Text flex={1} numberOfLines={1}>
        {isSelf ? 'You' : name}
        {candidate.isExternal ? '*' : ''}
      </Text>
      {!isSelected && <Text color="blue">Add</Text>}
      {isSelected && !isRemovable && <Text color="grey">Added</Text>}
      {isSelected && isRemovable && <Icon name="XClose" size={24} />}
    </TouchableRow>
  );
}
