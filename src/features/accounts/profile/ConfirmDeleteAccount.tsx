import { useForm, useWatch } from 'react-hook-form';
import { Button } from '@/design/buttons/Button';
import { CheckboxField } from '@/design/forms/CheckboxField';
import { Form } from '@/design/forms/Form';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { useDeleteAccount } from './useDeleteAccount';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Delete Profile" />}
    RightAlignedComponent={<TextButton label="Cancel" useGoBack />}
  />
);

/** Makes sure that nobody deletes their account by accident. */
export function ConfirmDeleteAccount() {
  useScreenHeader(header);
  const form = useForm({ defaultValues: { iUnderstand: false } });
  const isUnderstood = useWatch({ control: form.control, name: 'iUnderstand' });
  const { deleteAccountSubtitle, deleteAccountActions } = useDeleteAccount();
  const [ConfirmSheet, showConfirmSheet] = useOptionsMenu('modal');
  return (
    <Form form={form}>
      <Box flex={1} backgroundColor="white">
        <ScrollView>
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" padding="m">
            <Text marginBottom="xxxl">
              This deletes your profile and every folder that only you can open, with everything in it.
              Folders that you share stay with the others. You can't take it back.
            </Text>
            <CheckboxField
              name="iUnderstand"
              label="I understand that my account can't be restored."
              labelColor="red"
            />
            <Button
              borderRadius="blockButton"
              backgroundColor="red"
              padding="m"
              marginTop="l"
              disabled={!isUnderstood}
              onPress={() => showConfirmSheet()}
            >
              <Text color="white" fontWeight="bold">
                Delete my account
              </Text>
            </Button>
          </SurfaceAwareContainer>
        </ScrollView>
        <ConfirmSheet type="confirm" subtitle={deleteAccountSubtitle} options={deleteAccountActions} />
      </Box>
    </Form>
  );
}
