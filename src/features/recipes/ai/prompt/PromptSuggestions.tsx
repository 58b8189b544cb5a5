import { use } from 'react';
import { useFormContext } from 'react-hook-form';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextButton } from '@/design/headers/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { ActivityIndicatorWithDescription } from './ActivityIndicatorWithDescription';
import { PromptSuggestion } from './PromptSuggestion';
import { mealPlanPromptSuggestions, type Tip } from './promptTips';
import { TypingContext } from './TypingContext';
import { useAIPromptSuggestions } from './useAIPromptSuggestions';

interface PromptSuggestionsProps {
  promptFieldName: string;
  promptType: StackItemTypeEnum;
  /** Instead of what else stands there without tips. */
  ListEmptyComponent?: ComponentInput;
}

/** Tips while the prompt is being typed; a tap takes one over. */
export function PromptSuggestions({
  promptFieldName,
  promptType,
  ListEmptyComponent,
}: PromptSuggestionsProps) {
  const { setValue } = useFormContext();
  const isTyping = use(TypingContext);
  const { discussion } = useDiscussionByExternalChatId();
  const isMealPlan = promptType === 'MealPlan';
  const isAsked = Boolean(discussion?.name && discussion.description) && !isMealPlan;
  const { aiPromptSuggestions } = useAIPromptSuggestions({
    discussionId: discussion?.id ?? '',
    promptType,
    skip: !isAsked,
  });
  const builtIn: readonly Tip[] = isMealPlan ? mealPlanPromptSuggestions : [{}];
  const tips = isAsked ? aiPromptSuggestions : builtIn;
  const shown = (isTyping && tips) || [];

  const withoutTips = () => {
    if (ListEmptyComponent) return renderPropsComponent(ListEmptyComponent);
    if (!isTyping) {
      const label = `Start from a blank ${getReadableToolType(promptType).toLowerCase()}`;
      return <TextButton label={label} useGoBack />;
    }
    if (tips) return null;
    return (
      <ActivityIndicatorWithDescription description="Preparing Suggested Prompts Will Take A Few Seconds." />
    );
  };
  return (
    <KeyboardScrollView>
      <SurfaceAwareContainer
        useTabletMaxWidth
        alignSelf="center"
        paddingVertical="l"
        rowGap="s"
        {...(isTyping ? keepFieldFocus : undefined)}
      >
        {shown.map(({ header, body }, position) => (
          <PromptSuggestion
            // biome-ignore lint/suspicious/noArrayIndexKey: two tips may read the same
            key={position}
            promptType={promptType}
            header={header}
            body={body}
            onPress={() => {
              if (body) setValue(promptFieldName, body, { shouldDirty: true });
            }}
          />
        ))}
        {shown.length === 0 && withoutTips()}
      </SurfaceAwareContainer>
    </KeyboardScrollView>
  );
}
