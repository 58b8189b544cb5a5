import { useForm, useWatch } from 'react-hook-form';
import { Form, useSubmitForm } from '@/design/forms/Form';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { TextField } from '@/design/forms/TextField';
import { TextButton } from '@/design/headers/TextButton';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Modal } from '@/design/modals/Modal';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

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
  /** Tells whether the link stands in the note. */
  onCreateLink: (link: NewLink) => Promise<boolean>;
}

const WIDTH = 340;

/** Asks for a link's text and address. */
export const CreateLinkModal = ({ visible, editorSelection, ...props }: CreateLinkModalProps) => (
  <Modal
    visible={visible}
    label="Link"
    dismissable={false}
    contentWidth={WIDTH}
    onClose={props.onRequestClose}
  >
    <CreateLinkForm target={editorSelection} {...props} />
  </Modal>
);

interface CreateLinkFormProps extends Pick<CreateLinkModalProps, 'onRequestClose' | 'onCreateLink'> {
  target: LinkTarget | undefined;
}

function CreateLinkForm({ target, onRequestClose, onCreateLink }: CreateLinkFormProps) {
  const form = useForm<NewLink>({ defaultValues: { text: target?.text ?? '', url: target?.url ?? '' } });
  const { isSubmitting } = form.formState;
  const { text, url } = useWatch({ control: form.control });
  const canSubmit = Boolean(text && url && !isSubmitting);
  const submit = async (link: NewLink) => {
    if (canSubmit && (await onCreateLink(link))) onRequestClose();
  };
  return (
    <Form form={form} onSubmit={submit}>
      <Box padding="m" rowGap="m">
        <Box variant="basicRow" justifyContent="space-between">
          <TextButton label="Cancel" onPress={onRequestClose} />
          <Text role="heading" fontWeight="bold">
            {target?.url ? 'Edit Link' : 'Create Link'}
          </Text>
          <TextButton label="Done" disabled={!canSubmit} onPress={() => void form.handleSubmit(submit)()} />
        </Box>
        <LinkField name="text" icon="Text" placeholder="Add text" />
        <LinkField name="url" icon="EditorToolbarHyperlink" placeholder="Add a URL" />
      </Box>
    </Form>
  );
}

interface LinkFieldProps {
  name: keyof NewLink;
  icon: GlyphName;
  placeholder: string;
}

function LinkField({ name, icon, placeholder }: LinkFieldProps) {
  const submit = useSubmitForm();
  return (
    <FormFieldGroup marginBottom="none">
      <Box variant="basicRow" columnGap="xs">
        <Icon name={icon} size={12} />
        <Box flex={1}>
          <TextField
            name={name}
            placeholder={placeholder}
            withoutFormatting
            onSubmitEditing={() => void submit()}
          />
        </Box>
      </Box>
    </FormFieldGroup>
  );
}
