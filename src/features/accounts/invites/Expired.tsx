import { useInviteByToken } from '@/app/data/useInviteByToken';
import { useCloseScreen } from '@/app/navigation/navigationHelpers';
import type { InviteTokenStatusTypeEnum } from '@/graphql/operations.generated';
import { Button } from '@/shared/components/buttons/Button';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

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
