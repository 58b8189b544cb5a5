import { memo } from 'react';
import { getAvatarColorForId } from '@/core/state/settings';
import { Box } from '../primitives/Box';
import { type ColorInput, colorWithOpacity } from '../theme/colorMaths';
import type { SpacingName } from '../theme/styleInputs';
import { type AvatarVariant, avatarVariants } from '../theme/variants';
import { Avatar } from './Avatar';
import { type AvatarPerson, areSamePeople, avatarRow, OVERFLOW_ID } from './avatarRow';
import { FamilyAvatarText, type FamilyAvatarTextProps } from './FamilyAvatarText';

export interface FamilyAvatarProps extends FamilyAvatarTextProps {
  variant?: AvatarVariant | undefined;
  /** Most avatars shown, the bubble for the others included. */
  maxLength?: number | undefined;
  avatarOnly?: boolean | undefined;
  /** Keeps the height of the row also when nobody is in it. */
  renderSpacer?: boolean | undefined;
  marginVertical?: SpacingName | undefined;
  marginLeft?: SpacingName | undefined;
  /** Gives each person a colour of their own. */
  hasColor?: boolean | undefined;
  borderWidth?: number | undefined;
  borderColor?: ColorInput | undefined;
}

const nobody: readonly AvatarPerson[] = [];

function AvatarRow({
  users = nobody,
  variant,
  textVariant,
  maxLength = 10,
  emptyText = '0 People',
  avatarOnly = false,
  renderSpacer = false,
  marginVertical = 'm',
  marginLeft = 'negative-xs',
  hasColor = false,
  borderWidth,
  borderColor,
}: FamilyAvatarProps) {
  return (
    <Box variant="basicRow" marginVertical={marginVertical}>
      <Box variant="basicRow" height={renderSpacer && variant ? avatarVariants[variant].height : undefined}>
        {avatarRow(users, maxLength).map(({ id, firstName, avatarUrl }, index) => (
          <Box key={id} marginLeft={index > 0 ? marginLeft : undefined}>
            <Avatar
              variant={variant}
              uri={avatarUrl}
              name={firstName}
              showFullName={id === OVERFLOW_ID}
              backgroundColor={hasColor ? getAvatarColorForId(id) : 'softBlack'}
              textColor={hasColor ? colorWithOpacity({ color: 'softBlack', opacity: 0.6 }) : undefined}
              borderWidth={borderWidth}
              borderColor={borderColor}
            />
          </Box>
        ))}
      </Box>
      {!avatarOnly && <FamilyAvatarText users={users} emptyText={emptyText} textVariant={textVariant} />}
    </Box>
  );
}

/** A group of people as a row of overlapping avatars. */
export const FamilyAvatar = memo(AvatarRow, (before, after) => {
  const { users: someUsers, ...some } = before;
  const { users: otherUsers, ...others } = after;
  const keys = Object.keys({ ...some, ...others }) as (keyof typeof some)[];
  return areSamePeople(someUsers, otherUsers) && keys.every((key) => Object.is(some[key], others[key]));
});
