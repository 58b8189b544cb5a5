import { Icon } from '../icons/Icon';
import { Text } from '../primitives/Text';
import type { TextVariant } from '../theme/variants';
import type { AvatarPerson } from './avatarRow';

export interface FamilyAvatarTextProps {
  users?: readonly AvatarPerson[] | undefined;
  emptyText?: string | undefined;
  textVariant?: TextVariant | undefined;
}

export function FamilyAvatarText({ users = [], emptyText, textVariant }: FamilyAvatarTextProps) {
  if (users.length === 0) {
    return (
      <>
        <Icon name="CircledUser" color="grey" size={24} />
        <Text variant={textVariant} color="ctaPrimaryText" marginLeft="xxs">
          {emptyText}
        </Text>
      </>
    );
  }
  return (
    <Text variant={textVariant} marginLeft="xxs">
      {users.length === 1 ? ` ${users[0]?.firstName ?? ''}` : `${users.length} People`}
    </Text>
  );
}
