import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UNASSIGNED_USER } from '@/core/config/constants';
import { Avatar } from '../avatars/Avatar';
import type { AvatarPerson } from '../avatars/avatarRow';
import { TouchableRow } from '../buttons/TouchableRow';
import { Icon } from '../icons/Icon';
import { column } from '../layout/SurfaceAwareContainer';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { FlatList } from '../scrolling/FlatList';
import { spacing } from '../theme/tokens';
import { avatarVariants } from '../theme/variants';

interface Person extends AvatarPerson {
  id: string;
  lastName?: string | null | undefined;
}

interface MultiUserSelectorProps {
  users: readonly Person[];
  selectedUserIds: readonly string[];
  unselectableUserIds?: readonly string[];
  selectMultiple?: boolean;
  minSelectedUsers?: number;
  /** Gets the new selection. */
  onPress: (userIds: string[]) => void;
}

const isNobody = (id: string) => id === UNASSIGNED_USER.id;

/** A list of people to choose from. The host keeps the selection. */
export function MultiUserSelector({
  users,
  selectedUserIds,
  unselectableUserIds = [],
  selectMultiple = false,
  minSelectedUsers = 0,
  onPress,
}: MultiUserSelectorProps) {
  const { bottom } = useSafeAreaInsets();
  const isSelected = (id: string) =>
    selectedUserIds.includes(id) || (isNobody(id) && !selectedUserIds.some(Boolean));
  const toggle = (id: string) => {
    if (!selectMultiple) return onPress(isSelected(id) ? [] : [id]);
    const others = selectedUserIds.filter((other) => other !== id);
    onPress(isSelected(id) && others.length >= minSelectedUsers ? others : [...others, id]);
  };
  return (
    <FlatList
      data={users}
      extraData={selectedUserIds}
      keyExtractor={({ id }) => id}
      contentContainerStyle={[column, { paddingTop: spacing.m, paddingBottom: bottom }]}
      renderItem={({ item }) => (
        <UserSelectItem
          user={item}
          isSelected={isSelected(item.id)}
          disabled={unselectableUserIds.includes(item.id)}
          onPress={() => toggle(item.id)}
        />
      )}
    />
  );
}

interface UserSelectItemProps {
  user: Person;
  isSelected: boolean;
  disabled: boolean;
  onPress: () => void;
}

function UserSelectItem({ user, isSelected, disabled, onPress }: UserSelectItemProps) {
  const gutter = useSurfaceAwareGutters();
  const { id, firstName, lastName, avatarUrl } = user;
  return (
    <TouchableRow
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      disabled={disabled}
      paddingHorizontal={gutter}
      paddingVertical="xxs"
      columnGap="s"
      onPress={onPress}
    >
      {isNobody(id) ? (
        <Icon name="CircledUser" color="grey" size={avatarVariants.medium.height} />
      ) : (
        <Avatar variant="medium" uri={avatarUrl} name={firstName} />
      )}
      <Box flex={1}>
        <Text fontWeight="medium" numberOfLines={1}>
          {isNobody(id) ? `${firstName} ${lastName}` : firstName}
        </Text>
      </Box>
      {isSelected && <Icon name="Check" color="ctaPrimaryButton" size={18} />}
    </TouchableRow>
  );
}
