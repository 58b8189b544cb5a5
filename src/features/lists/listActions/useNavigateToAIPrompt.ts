import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';

interface ToolParams {
  id?: string;
  listId?: string;
  externalChatId?: string;
  openAIPromptOnMount?: boolean;
}

/** Opens the AI prompt once for a tool that was opened to be filled. */
export function useNavigateToAIPrompt(promptType: StackItemTypeEnum): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const canOpen = useCanOpen();
  const { id, listId, externalChatId = '', openAIPromptOnMount } = (useRoute().params ?? {}) as ToolParams;
  const isOpened = useRef(false);

  const open = useEffectEvent(() => {
    const itemId = listId ?? id;
    if (!openAIPromptOnMount || isOpened.current || !itemId || !canOpen('GenerateAIPrompt')) return;
    isOpened.current = true;
    setTimeout(() => {
      if (navigation.isFocused())
        navigation.navigate('GenerateAIPrompt', { itemId, promptType, externalChatId });
    }, USE_EFFECT_TIMEOUT);
  });
  useEffect(() => {
    if (isFocused) open();
  }, [isFocused]);
}
