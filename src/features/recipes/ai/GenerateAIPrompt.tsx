import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { Form } from '@/design/forms/Form';
import { AIPromptInputScreenLayout } from './prompt/AIPromptInputScreenLayout';
import { PromptSuggestions } from './prompt/PromptSuggestions';
import { useSendPrompt } from './useSendPrompt';

/** Lets the assistant begin a list or note from a sentence. */
export function GenerateAIPrompt() {
  const { promptType, itemId } = useRoute<RouteProp<Routes, 'GenerateAIPrompt'>>().params;
  const form = useForm({ defaultValues: { prompt: '' } });
  const send = useSendPrompt(promptType, itemId, useCloseScreen());
  return (
    <Form form={form} onSubmit={send}>
      <GenerateAIPromptForm />
    </Form>
  );
}

function GenerateAIPromptForm() {
  const { promptType } = useRoute<RouteProp<Routes, 'GenerateAIPrompt'>>().params;
  const label = getReadableToolType(promptType).toLowerCase();
  return (
    <AIPromptInputScreenLayout headerTitle={`Let's create the perfect ${label} to get you started.`}>
      <PromptSuggestions promptFieldName="prompt" promptType={promptType} />
    </AIPromptInputScreenLayout>
  );
}
