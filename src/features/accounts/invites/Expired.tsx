import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { Button } from '@/design/buttons/Button';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { InviteTokenStatusTypeEnum } from '@/graphql/operations.generated';
import { useInviteByToken } from './useInviteByToken';

const ANSWERED = 'This invite link is no longer available.';
const REASONS: Partial<Record<InviteTokenStatusTypeEnum, string>> = {
  accepted: ANSWERED,
  declined: ANSWERED,
  expired: 'For user security, invites expire after 72 hours. Request a new invite and try again.',
};

export function Expired() {
  const close = useCloseScreen();
  const { invite } = useInviteByToken();
  return (
    <SurfaceAwareContainer useTabletMaxWidth flex={1} alignSelf="center" paddingBottom="xl">
      <Box flex={1} justifyContent="center" alignItems="center" rowGap="xs">
        <Text role="heading" variant="headline-s" fontWeight="bold" textAlign="center">
          This invite has expired.
        </Text>
        <Text textAlign="center">{invite?.status && REASONS[invite.status]}</Text>
      </Box>
      <Button variant="primaryAction" width="100%" onPress={close}>
        <Text color="white" fontWeight="bold">
          Ok
        </Text>
      </Button>
    </SurfaceAwareContainer>
  );
}
