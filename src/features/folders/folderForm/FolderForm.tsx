import { yupResolver } from '@hookform/resolvers/yup';
import type { ReactNode } from 'react';
import { object, string } from 'yup';
import { Form, useEnterToSave } from '@/design/forms/Form';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import type { Press } from '@/design/forms/formMemory';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextField } from '@/design/forms/TextField';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons, type HeaderFormButtonsProps } from '@/design/headers/HeaderFormButtons';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ColorPickerField } from '@/design/pickers/ColorPickerField';
import { EmojiField } from '@/design/pickers/EmojiField';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { CoverPhotoField } from './CoverPhotoField';
import { FamilyField } from './FamilyField';
import { FormFieldLabel } from './FormFieldLabel';
import type { FolderFormValues } from './folderFormValues';
import { ReminderField } from './ReminderField';
import { useFolderPhoto } from './useFolderPhoto';

const topicValidationSchema = object({
  emoji: string(),
  name: string().trim().required('Name is required'),
});

interface FolderFormProps
  extends Pick<
    HeaderFormButtonsProps,
    'backButtonAnalyticsEventName' | 'backButtonOverride' | 'onLeaveDirtyForm'
  > {
  title: string;
  defaultValues: FolderFormValues;
  /** Of the folder that is edited. */
  externalChatId?: string | undefined;
  /** What would be stored of the values. */
  toInput?: (values: FolderFormValues) => object;
  onSave: (press: Press<FolderFormValues>) => Promise<void>;
  FooterButtons?: ReactNode;
}

export function FolderForm({
  title,
  defaultValues,
  externalChatId,
  toInput,
  onSave,
  FooterButtons,
  ...headerProps
}: FolderFormProps) {
  const form = useFollowingForm({
    ...(externalChatId ? { values: defaultValues } : { defaultValues }),
    toInput,
    mode: 'onBlur',
    resolver: yupResolver(topicValidationSchema) as never,
  });
  const photo = useFolderPhoto(form);
  const { bottom } = usePlatformInsets();
  return (
    <Form form={form} onSubmit={(values) => onSave(form.press(values))}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        title={title}
        leftButtonLabel="Cancel"
        {...headerProps}
      />
      <Box flex={1} backgroundColor="white">
        <KeyboardScrollView contentContainerStyle={{ paddingBottom: bottom }}>
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m" rowGap="m">
            <CoverPhotoField photo={photo} />
            <LabelField />
            <FormFieldGroup marginBottom="none">
              <TextField
                name="description"
                multiline
                withoutFormatting
                textVariant="default"
                clearButtonMode="never"
                placeholder="Add folder description..."
              />
            </FormFieldGroup>
            <ColorPickerField name="background" />
            <Divider />
            <FamilyField name="userIds" externalChatId={externalChatId} />
            <Divider />
            <ReminderField name="reminderInput" externalChatId={externalChatId} />
            {FooterButtons}
          </SurfaceAwareContainer>
        </KeyboardScrollView>
      </Box>
    </Form>
  );
}

const LabelField = () => (
  <Box rowGap="xs">
    <FormFieldLabel label="Label" subText="Identify this folder in Calendar and Lists" />
    <FormFieldGroup marginBottom="none">
      <Box variant="basicRow" columnGap="xs">
        <EmojiField name="emoji" textVariant="display-s" />
        <Icon name="CaretDown" size={12} color="grey" />
        <Divider variant="vertical" color="greyLight" thickness={1} />
        <Box flex={1}>
          <TextField
            name="name"
            withoutFormatting
            textVariant="default"
            clearButtonMode="never"
            placeholder="Add a folder name"
            {...useEnterToSave()}
          />
        </Box>
      </Box>
    </FormFieldGroup>
  </Box>
);
