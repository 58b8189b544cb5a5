import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import type { Invite } from './useInviteByToken';

export function InviteListHeader({ invite: { sender } }: { invite: Invite }) {
  const name = [sender?.firstName, sender?.lastName].filter(Boolean).join(' ');
  return (
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" alignItems="center" paddingVertical="m">
      <Avatar
        variant="xlarge"
        uri={sender?.avatarUrl}
        name={sender?.firstName}
        backgroundColor={getAvatarColorForId(sender?.id)}
      />
      <Text fontWeight="bold" textAlign="center" marginTop="m">
        {name} has invited you to folders in Tarvo
      </Text>
      <Text variant="subtext" textAlign="center" marginTop="xs">
        You will get access to the following folders
      </Text>
    </SurfaceAwareContainer>
  );
}
