import { useForm, useWatch } from 'react-hook-form';
import { errorSentence } from '@/core/data/errors';
import { Form, useSubmitForm } from '@/design/forms/Form';
import { FormError } from '@/design/forms/FormError';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { TextField } from '@/design/forms/TextField';
import { TextButton } from '@/design/headers/TextButton';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BottomSheet } from '@/design/sheets/BottomSheet';

export interface NewLink {
  text: string;
  url: string;
}

export interface LinkTarget {
  /** What is selected; nothing for a bare caret. */
  text?: string | undefined;
  url?: string | undefined;
}

interface CreateLinkModalProps {
  visible: boolean;
  editorSelection: LinkTarget | undefined;
  onRequestClose: () => void;
  /** Puts the link into the note, and closes the sheet. */
  onCreateLink: (link: NewLink) => Promise<void>;
}

/** Asks for a link's text and address. */
export const CreateLinkModal = ({ visible, editorSelection, ...props }: CreateLinkModalProps) => (
  <BottomSheet
    visible={visible}
    label="Link"
    height="90%"
    preventBackdropClose
    onRequestClose={props.onRequestClose}
  >
    <CreateLinkForm target={editorSelection} {...props} />
  </BottomSheet>
);

interface CreateLinkFormProps extends Pick<CreateLinkModalProps, 'onRequestClose' | 'onCreateLink'> {
  target: LinkTarget | undefined;
}

function CreateLinkForm({ target, onRequestClose, onCreateLink }: CreateLinkFormProps) {
  const form = useForm<NewLink>({ defaultValues: { text: target?.text ?? '', url: target?.url ?? '' } });
  const { isSubmitting, submitCount, errors } = form.formState;
  const { text, url } = useWatch({ control: form.control });
  const canSubmit = Boolean(text && url && !isSubmitting);
  const submit = async (link: NewLink) => {
    if (!canSubmit) return;
    try {
      await onCreateLink(link);
    } catch (error) {
      form.setError('root', { message: errorSentence(error) });
    }
  };
  return (
    <Form form={form} onSubmit={submit}>
      <Box padding="m" rowGap="m" {...column}>
        <Box variant="basicRow" justifyContent="space-between">
          <TextButton label="Cancel" onPress={onRequestClose} />
          <Text role="heading" fontWeight="bold">
            {target?.url ? 'Edit Link' : 'Create Link'}
          </Text>
          <TextButton label="Done" disabled={!canSubmit} onPress={() => void form.handleSubmit(submit)()} />
        </Box>
        <FormError key={submitCount} message={errors.root?.message} />
        <LinkField name="text" icon="Text" placeholder="Add text" autoFocus={!target?.text} />
        <LinkField
          name="url"
          icon="EditorToolbarHyperlink"
          placeholder="Add a URL"
          autoFocus={Boolean(target?.text)}
        />
      </Box>
    </Form>
  );
}

interface LinkFieldProps {
  name: keyof NewLink;
  icon: GlyphName;
  placeholder: string;
  autoFocus: boolean;
}

function LinkField({ icon, ...field }: LinkFieldProps) {
  const submit = useSubmitForm();
  return (
    <FormFieldGroup marginBottom="none">
      <Box variant="basicRow" columnGap="xs">
        <Icon name={icon} size={12} />
        <Box flex={1}>
          <TextField {...field} withoutFormatting onSubmitEditing={() => void submit()} />
        </Box>
      </Box>
    </FormFieldGroup>
  );
}
