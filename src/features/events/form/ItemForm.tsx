import type { ReactNode } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { Form } from '@/design/forms/Form';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextField } from '@/design/forms/TextField';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { HeaderFormButtons, type HeaderFormButtonsProps } from '@/design/headers/HeaderFormButtons';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { EmojiField } from '@/design/pickers/EmojiField';
import { Box } from '@/design/primitives/Box';

interface ItemFormProps<Values extends FieldValues>
  extends Pick<HeaderFormButtonsProps, 'title' | 'saveButtonLabel' | 'backButtonAnalyticsEventName'> {
  form: UseFormReturn<Values>;
  onSave: (values: Values) => Promise<void>;
  /** Stands before the item's title. */
  CheckButton?: ReactNode;
  children: ReactNode;
}

/** The frame of the forms of events and to-dos: header, emoji and title. */
export function ItemForm<Values extends FieldValues>({
  form,
  onSave,
  CheckButton,
  children,
  ...headerProps
}: ItemFormProps<Values>) {
  const { ConfirmAction, showConfirmAction } = useExitDirtyForm();
  return (
    <Form form={form} onSubmit={onSave}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        leftButtonLabel="Cancel"
        onLeaveDirtyForm={() => showConfirmAction()}
        {...headerProps}
      />
      <Box flex={1} backgroundColor="white">
        <KeyboardScrollView>
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
            <Box variant="basicRow" columnGap="s" paddingBottom="m">
              {CheckButton}
              <EmojiField name="emoji" textVariant="display-xl" />
              <Box flex={1}>
                <TextField
                  name="name"
                  textVariant="display-xl"
                  fontWeight="medium"
                  placeholder="Add a title"
                  withoutFormatting
                  multiline
                  scrollEnabled={false}
                  clearButtonMode="never"
                />
              </Box>
            </Box>
            {children}
          </SurfaceAwareContainer>
        </KeyboardScrollView>
      </Box>
      <ConfirmAction variant="modal" />
    </Form>
  );
}
