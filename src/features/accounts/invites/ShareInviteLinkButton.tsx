import { useFormState, useWatch } from 'react-hook-form';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useSubmitForm } from '@/design/forms/Form';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Text } from '@/design/primitives/Text';
import { BoxShadow } from '@/design/shadows/BoxShadow';

/** Floats above the folders of the surrounding form. */
export function ShareInviteLinkButton() {
  const submit = useSubmitForm();
  const { isSubmitting } = useFormState();
  const discussionIds: readonly string[] = useWatch({ name: 'discussionIds' });
  const { bottom } = usePlatformInsets();
  return (
    <BoxShadow outerOffset={[0, -2]} innerOffset={[0, -1]}>
      <ScreenFooter
        backgroundColor="white"
        borderTopLeftRadius="folder"
        borderTopRightRadius="folder"
        paddingTop="l"
        style={{ paddingBottom: bottom }}
      >
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          <ActionButton
            variant="primaryAction"
            label="Share invite link"
            disabled={isSubmitting || discussionIds.length === 0}
            onPress={submit}
          />
          <Text variant="microtext" color="greyDarkest" textAlign="center" marginTop="xs">
            For your security, invites expire after 72 hours.
          </Text>
        </SurfaceAwareContainer>
      </ScreenFooter>
    </BoxShadow>
  );
}
