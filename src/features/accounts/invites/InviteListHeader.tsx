import type { Invite } from '@/app/data/useInviteByToken';
import { getAvatarColorForId } from '@/app/state/settings';
import { Avatar } from '@/shared/components/avatars/Avatar';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Text } from '@/shared/components/primitives/Text';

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
