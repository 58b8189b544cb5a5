import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { Button } from '@/design/buttons/Button';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { CurrentUserDocument } from '@/graphql/operations.generated';
import { ConfirmationCodeField } from '../confirmation/ConfirmationCodeField';
import { ConfirmedAddress } from '../confirmation/ConfirmedAddress';
import { useConfirmationCode } from '../confirmation/useConfirmationCode';

const HELP = [
  'Ensure the email provided above is correct.',
  'Check your junk or spam folders.',
  "Tap resend a code if you haven't received one within 3 minutes.",
];

/** Confirms the address of somebody who uses the app already. */
export function ConfirmUserAccount() {
  const close = useCloseScreen();
  const { currentUser } = useCurrentUser();
  const { code, changeCode, submitCode, handleSendConfirmationCode, hasFailed } = useConfirmationCode({
    email: currentUser?.email,
    userQuery: CurrentUserDocument,
    onConfirmed: close,
  });

  return (
    <SafeAreaView flex={1}>
      <KeyboardScrollView>
        <Box alignItems="center" paddingHorizontal="xl" paddingVertical="xxl" rowGap="m" style={column}>
          <Text textAlign="center" color={hasFailed ? 'destructive' : 'primary'}>
            Please enter the 6 digit confirmation code that has been sent to:
          </Text>
          <ConfirmedAddress variant="display-m" italic email={currentUser?.email} hasFailed={hasFailed} />
          <ConfirmationCodeField
            code={code}
            hasFailed={hasFailed}
            onChangeText={changeCode}
            onSubmit={() => submitCode()}
          />
          <Text marginTop="m">Having an issue?</Text>
          {HELP.map((text, index) => (
            <Box key={text} variant="basicRow" alignSelf="stretch" columnGap="xs">
              <Shape variant="circle" size={18} backgroundColor="whiteDarkest">
                <Text variant="metadata-s" fontWeight="medium">
                  {index + 1}
                </Text>
              </Shape>
              <Text variant="metadata-m" flex={1}>
                {text}
              </Text>
            </Box>
          ))}
          <Button variant="outlineBlock" minWidth="47%" onPress={() => handleSendConfirmationCode()}>
            Resend Email
          </Button>
        </Box>
      </KeyboardScrollView>
    </SafeAreaView>
  );
}
