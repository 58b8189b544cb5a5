import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/primitives/Text';

interface InviteFooterButtonsProps {
  disabled?: boolean;
  onPressAccept: () => void;
  onPressDecline: () => void;
}

export const InviteFooterButtons = ({
  disabled,
  onPressAccept,
  onPressDecline,
}: InviteFooterButtonsProps) => (
  <>
    <Button
      variant="primaryAction"
      width="100%"
      marginVertical="xs"
      disabled={disabled}
      onPress={onPressAccept}
    >
      <Text color="white" fontWeight="bold">
        Accept invite
      </Text>
    </Button>
    <Button
      variant="secondaryAction"
      width="100%"
      backgroundColor="greyLight"
      marginBottom="xl"
      disabled={disabled}
      onPress={onPressDecline}
    >
      <Text color="ctaPrimaryText" fontWeight="bold">
        Decline invite
      </Text>
    </Button>
  </>
);
