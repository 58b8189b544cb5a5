import { yupResolver } from '@hookform/resolvers/yup';
import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { AnyObject, ObjectSchema } from 'yup';
import { Form } from '@/design/forms/Form';
import type { Merge, Press } from '@/design/forms/formMemory';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextField } from '@/design/forms/TextField';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons, type HeaderFormButtonsProps } from '@/design/headers/HeaderFormButtons';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { EmojiField } from '@/design/pickers/EmojiField';
import { Box } from '@/design/primitives/Box';

interface ItemFormProps<Values extends FieldValues & { when: object }>
  extends Pick<HeaderFormButtonsProps, 'title' | 'saveButtonLabel' | 'backButtonAnalyticsEventName'> {
  values: Values;
  /** Nothing of it is saved yet. */
  isNew: boolean;
  /** What would be stored of the values. */
  toInput: (values: Values) => object;
  /** What others change in the times joins what was changed here. */
  mergeTimes: Merge<Values['when']>;
  /** What the form accepts. */
  validationSchema: ObjectSchema<AnyObject>;
  onSave: (press: Press<Values>) => unknown;
  /** Stands before the item's title. */
  CheckButton?: ReactNode;
  children: ReactNode;
}

/**
 * The frame of the forms of events and to-dos: header, emoji and title. What others change meanwhile shows, except
 * where the user changed it too.
 */
export function ItemForm<Values extends FieldValues & { when: object }>({
  values,
  isNew,
  toInput,
  mergeTimes,
  validationSchema,
  onSave,
  CheckButton,
  children,
  ...headerProps
}: ItemFormProps<Values>) {
  const form = useFollowingForm<Values>({
    ...(isNew ? { defaultValues: values } : { values }),
    toInput,
    merges: { when: mergeTimes },
    mode: 'onBlur',
    resolver: yupResolver(validationSchema) as never,
  });
  const { ConfirmAction, showConfirmAction } = useExitDirtyForm();
  return (
    <Form form={form} onSubmit={(valid) => onSave(form.press(valid))}>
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
