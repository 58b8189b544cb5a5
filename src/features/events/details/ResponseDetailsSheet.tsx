import { useEffect, useEffectEvent } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { useGoBack } from '@/design/headers/useGoBack';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BottomSheet } from '@/design/sheets/BottomSheet';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useHandleExternalAttendeeResponseMutation } from '@/graphql/operations.generated';
import type { EventAddress } from '../record/useEvent';
import { DetailRow } from './DetailRow';
import type { Guest } from './peopleOfEvent';

interface ResponseDetailsSheetProps {
  address: EventAddress;
  guest: Guest | undefined;
  visible: boolean;
  onRequestClose: () => void;
}

/** What somebody wrote who was invited, and the other time that the person would like. */
export function ResponseDetailsSheet({ address, guest, visible, onRequestClose }: ResponseDetailsSheetProps) {
  const [respond, { loading }] = useHandleExternalAttendeeResponseMutation();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const proposal = guest?.counterHumanized;
  const note = guest?.responseComment;

  const trackView = useEffectEvent(() =>
    Analytics.track(proposal ? 'external_invite_proposal_viewed' : 'external_invite_note_viewed', address),
  );
  const guestId = guest?.id;
  useEffect(() => {
    if (guestId) trackView();
  }, [guestId]);

  const close = () => {
    if (proposal) Analytics.track('external_invite_proposal_ignored', address);
    onRequestClose();
  };
  const accept = async () => {
    try {
      await respond({ variables: { input: { id: guestId ?? '', accept: true } } });
    } catch (error) {
      sayNotSaved(error);
      return;
    }
    onRequestClose();
    Analytics.track('external_invite_proposal_accepted', address);
    goBack();
  };
  return (
    <BottomSheet visible={visible && guest !== undefined} onRequestClose={onRequestClose}>
      <SurfaceAwareContainer flex={1} paddingVertical="m">
        <Text variant="display-m" fontWeight="medium" role="heading">
          {proposal ? 'Proposed Time:' : 'Note:'}
        </Text>
        <DetailRow Mark={<Avatar variant="small" name={guest?.email} />}>
          {proposal && <Text fontWeight="medium">{proposal}</Text>}
          <Text color={proposal ? 'grey' : undefined}>{guest?.email}*</Text>
        </DetailRow>
        {note && (
          <DetailRow icon="AlignLeft" iconSize={16}>
            <LinkAwareText text={note} />
          </DetailRow>
        )}
        <Box flex={1} />
        <Box variant="basicRow" columnGap="xs">
          <SheetButton label="Close" onPress={close} />
          {proposal && <SheetButton label="Accept" isStrong disabled={loading} onPress={accept} />}
        </Box>
      </SurfaceAwareContainer>
    </BottomSheet>
  );
}

interface SheetButtonProps {
  label: string;
  isStrong?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

const SheetButton = ({ label, isStrong = false, disabled, onPress }: SheetButtonProps) => (
  <Button
    flex={1}
    height={50}
    borderRadius="blockButton"
    backgroundColor={isStrong ? 'blue' : 'whiteDarkest'}
    disabled={disabled}
    onPress={onPress}
  >
    <Text fontWeight="medium" color={isStrong ? 'white' : undefined}>
      {label}
    </Text>
  </Button>
);
