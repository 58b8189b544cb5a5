import type { ReactNode } from 'react';
import { AVATAR_STRIP_AVATAR_FRAME_WIDTH } from '@/core/config/constants';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { avatarVariants } from '@/design/theme/variants';

interface FrameProps {
  selected: boolean;
  label: string;
  onPress: () => void;
  children: ReactNode;
}

function Frame({ selected, label, onPress, children }: FrameProps) {
  return (
    <Button accessibilityRole="checkbox" accessibilityLabel={label} aria-checked={selected} onPress={onPress}>
      <Box alignItems="center" rowGap="xxs">
        <Shape
          variant="circle"
          size={AVATAR_STRIP_AVATAR_FRAME_WIDTH}
          borderWidth={3}
          borderColor={selected ? 'ctaPrimaryText' : 'grey'}
          opacity={selected ? 1 : 0.6}
        >
          {children}
        </Shape>
        <Text
          variant="metadata-m"
          color={selected ? 'primary' : 'greyDarkest'}
          textAlign="center"
          numberOfLines={1}
          ellipsizeMode="tail"
          style={{ maxWidth: AVATAR_STRIP_AVATAR_FRAME_WIDTH + 20 }}
        >
          {label}
        </Text>
      </Box>
    </Button>
  );
}

interface FramedAvatarProps extends Pick<FrameProps, 'selected' | 'onPress'> {
  avatarUrl?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
}

export const FramedAvatar = ({ avatarUrl, firstName, lastName, ...frame }: FramedAvatarProps) => (
  <Frame {...frame} label={firstName ?? ''}>
    <Avatar
      variant="todosUserSelector"
      uri={avatarUrl}
      name={`${firstName ?? ''} ${lastName ?? ''}`.trim()}
    />
  </Frame>
);

/** Stands for the to-dos that nobody has taken. */
export const UnassignedAvatar = (frame: Pick<FrameProps, 'selected' | 'onPress'>) => (
  <Frame {...frame} label="Unassigned">
    <Shape variant="circle" size={avatarVariants.todosUserSelector.width} backgroundColor="whiteDarkest">
      <Icon name="Home" size={20} />
    </Shape>
  </Frame>
);
