import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { toReminderFormValues } from '@/core/reminders/folderReminder';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { useKeepChanges } from '@/design/forms/useKeepChanges';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { pickRandom } from './pickRandom';
import { useCreateTopic } from './useCreateTopic';

const EXAMPLE = 'Example: Help me plan a Disney-themed birthday party for a 6 year old girl and 10 guests. ';

/** Has a folder prepared for what somebody writes here. */
export function AIPrompt() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { handleCreateTopic } = useCreateTopic();
  const form = useForm({ defaultValues: { prompt: '' } });
  const isCreating = useRef(false);
  const { isSubmitting, isDirty } = form.formState;
  useKeepChanges(isDirty);
  const isReady = useWatch({ control: form.control, name: 'prompt' }).trim() !== '' && !isSubmitting;

  const create = async ({ prompt }: { prompt: string }) => {
    const userId = reactiveCurrentUserId();
    const result = await handleCreateTopic({
      emoji: '💬',
      name: 'Preparing...',
      prompt,
      userIds: userId ? [userId] : [],
      background: pickRandom(TARVO_DEFAULT_COLORS),
      reminderInput: toReminderFormValues(),
    });
    const externalChatId = result?.data?.createDiscussion?.discussion?.externalChatId;
    if (externalChatId) form.reset({ prompt });
    if (externalChatId && navigation.isFocused()) navigation.navigate('PreparingFolder', { externalChatId });
  };
  const submit = async () => {
    // A second press may come before the first shows, or after the next screen has opened.
    if (!isReady || isCreating.current || !navigation.isFocused()) return;
    isCreating.current = true;
    await form.handleSubmit(create)();
    isCreating.current = false;
  };

  return (
    <Form form={form}>
      <Box marginTop="m">
        <Text fontWeight="bold">Tarvo Zunto AI</Text>
        <Text variant="subtext" fontWeight="light">
          Create a personalized folder in seconds
        </Text>
      </Box>
      <Box borderWidth={1} borderColor="neutralGrey" borderRadius="textInput" minHeight={105} padding="s">
        <TextField
          name="prompt"
          multiline
          withoutFormatting
          textVariant="default"
          placeholder={EXAMPLE}
          accessibilityLabel="What the folder is for"
          returnKeyType="done"
          blurOnSubmit
          paddingVertical="none"
          onSubmitEditing={submit}
        />
      </Box>
      <Button
        flexDirection="row"
        columnGap="xs"
        borderRadius="blockButton"
        paddingVertical="m"
        backgroundColor="aiButton"
        disabled={!isReady}
        onPress={submit}
      >
        <Icon name="Stars" size={18} color="white" />
        <Text color="white" fontWeight="medium">
          Create folder for me
        </Text>
      </Button>
    </Form>
  );
}
