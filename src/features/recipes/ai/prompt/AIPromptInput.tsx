import { useNavigation } from '@react-navigation/native';
import { useFormContext } from 'react-hook-form';
import type { BlurEvent } from 'react-native';
import { useSubmitForm } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { isReachedByTab } from '@/platform/focus/isReachedByTab';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import { InputShadow } from './InputShadow';

interface AIPromptInputProps {
  /** The field of the form that has to be filled for the prompt to be sent. */
  name: string;
  placeholder?: string;
  onTyping: (isTyping: boolean) => void;
}

/** Sends the prompt when it is done: by the return key, or by leaving the field. */
export function AIPromptInput({ name, placeholder = 'Type anything here', onTyping }: AIPromptInputProps) {
  const navigation = useNavigation();
  const { getValues } = useFormContext();
  const submit = useSubmitForm();

  const finish = (event: BlurEvent) => {
    // Tab leads on to the buttons, as a finger does.
    if (!isFieldLeft(event) || isReachedByTab()) return;
    onTyping(false);
    if (navigation.isFocused() && getValues(name)) submit();
  };
  return (
    <InputShadow>
      <TextField
        name="prompt"
        variant="filled"
        textVariant="display-s"
        backgroundColor="white"
        withoutFormatting
        multiline
        paddingVertical="m"
        LeftAlignedComponent={
          <Box alignSelf="flex-start" marginLeft="xxs" marginRight="s">
            <Icon name="Stars" size={26} color="purple" />
          </Box>
        }
        accessibilityLabel="What you would like"
        placeholder={placeholder}
        returnKeyType="done"
        blurOnSubmit
        // A browser only takes the return key for the end when somebody listens.
        onSubmitEditing={() => {}}
        onFocus={() => onTyping(true)}
        onBlur={finish}
      />
    </InputShadow>
  );
}
