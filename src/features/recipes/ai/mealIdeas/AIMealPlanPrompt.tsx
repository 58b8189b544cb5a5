import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { addListener } from '@/core/state/eventBus';
import { Form } from '@/design/forms/Form';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { AIPromptInputScreenLayout } from '../prompt/AIPromptInputScreenLayout';
import { PromptSuggestions } from '../prompt/PromptSuggestions';
import { useSendPrompt } from '../useSendPrompt';
import { QuickOptions } from './QuickOptions';

const SUCCESS_DELAY_MS = 250;

/** Asks the assistant for meals. */
export function AIMealPlanPrompt() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'AIMealPlanPrompt'>>();
  const canOpen = useCanOpen();
  const form = useForm({ defaultValues: { prompt: '' } });
  const send = useSendPrompt('MealPlan', params.listId, (prompt) => {
    // Whoever has left meanwhile looks at another screen, which must stay.
    if (!navigation.isFocused()) return;
    navigation.dispatch(
      StackActions.replace('SuggestedRecipesNavigator', {
        screen: 'SuggestedRecipes',
        params: { ...params, prompt },
      }),
    );
  });

  const tellSuccess = useEffectEvent(() => {
    const { externalChatId } = params;
    if (canOpen('MealPlanPreferencesSuccess'))
      navigation.navigate('MealPlanPreferencesSuccess', { externalChatId });
  });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stopHearing = addListener('showMealPlanSuccessPrompt', () => {
      timer = setTimeout(() => tellSuccess(), SUCCESS_DELAY_MS);
    });
    return () => {
      stopHearing();
      clearTimeout(timer);
    };
  }, []);
  return (
    <Form form={form} onSubmit={send}>
      <AIMealPlanPromptForm />
    </Form>
  );
}

function AIMealPlanPromptForm() {
  const { navigate } = useNavigation();
  const { listId, externalChatId } = useRoute<RouteProp<Routes, 'AIMealPlanPrompt'>>().params;
  const openPreferences = () =>
    navigate('MealPlanPreferencesNavigator', {
      screen: 'Diet',
      params: { listId, externalChatId, hasSavedPreferences: true },
    });
  return (
    <AIPromptInputScreenLayout
      headerTitle="How can we quickly help you find meal ideas?"
      HeaderRightAlignedComponent={
        <PillButtonWithOpacity
          label="Preferences"
          labelVariant="button-s"
          icon="FadersSimple"
          backgroundColor="white"
          backgroundOpacity={0.5}
          onPress={openPreferences}
        />
      }
    >
      <PromptSuggestions
        promptFieldName="prompt"
        promptType="MealPlan"
        ListEmptyComponent={<QuickOptions promptFieldName="prompt" />}
      />
    </AIPromptInputScreenLayout>
  );
}
