import { useNavigation, useRoute } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { TextButton } from '@/design/buttons/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';

interface ToolParams {
  id?: string;
  listId?: string;
  externalChatId?: string;
}

/** Offers to let the AI begin an empty tool. */
export function TarvoZuntoEmptyState({ promptType }: { promptType: StackItemTypeEnum }) {
  const { navigate } = useNavigation();
  const { id, listId, externalChatId = '' } = (useRoute().params ?? {}) as ToolParams;
  const canOpen = useCanOpen();
  const itemId = id ?? listId;
  const label = getReadableToolType(promptType);
  if (!itemId || !canOpen('GenerateAIPrompt')) return null;
  return (
    <SurfaceAwareContainer flex={1} alignItems="center" justifyContent="center" rowGap="s" padding="xl">
      <Text variant="headline-s" fontWeight="bold" textAlign="center">
        Want to work faster?
      </Text>
      <Text textAlign="center">Let Tarvo Zunto AI start a personalized {label} for you</Text>
      <TextButton
        label={`Start my ${label} for me`}
        onPress={() => navigate('GenerateAIPrompt', { itemId, promptType, externalChatId })}
      />
    </SurfaceAwareContainer>
  );
}
