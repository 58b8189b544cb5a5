import type { CalendarPerson } from '@/core/state/reactiveVariables';
import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';

export const AvatarHeader = ({ user: { id, firstName, avatarUrl } }: { user: CalendarPerson }) => (
  <Box variant="basicRow" columnGap="xs" paddingBottom="xxs">
    <Avatar
      variant="small"
      uri={avatarUrl}
      name={firstName}
      backgroundColor={getAvatarColorForId(id)}
      textColor={colorWithOpacity({ color: 'softBlack', opacity: 0.6 })}
    />
    <Text flex={1} numberOfLines={1}>
      {firstName}
    </Text>
  </Box>
);
