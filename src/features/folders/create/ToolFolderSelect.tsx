import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import type { ToolKind } from '@/core/config/toolKinds';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCreateTool } from '@/core/state/reactiveVariables';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { TextButton as PlainTextButton } from '@/design/buttons/TextButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { useDiscussionList } from '../data/useDiscussionList';
import { FolderSelectItem } from '../FolderSelectItem';
import { useCreateTool } from './useCreateTool';
import { useOpenCreatedTool } from './useOpenCreatedTool';

/** Asks for the folder of a new tool, and makes it there. */
export function ToolFolderSelect() {
  const { tool, openAIPromptOnMount } = useRoute<RouteProp<Routes, 'ToolFolderSelect'>>().params;
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { discussions, loading, hasNextPage, cursor, fetchMore, refreshing, onRefresh } = useDiscussionList();
  const { handleCreateTool } = useCreateTool();
  const sayNotAdded = useNotSavedNotice('Not added');
  const { bottom } = usePlatformInsets();
  const openCreatedTool = useOpenCreatedTool();
  const [chosenId, setChosenId] = useState<string>();
  useScreenHeader(<Header title={`Save ${getReadableToolType(tool).toLowerCase()}`} />);

  const create = async (discussionId: string, externalChatId: string | null) => {
    if (chosenId || !externalChatId) return;
    setChosenId(discussionId);
    const created = await handleCreateTool({ tool, discussionId });
    if (created) await openCreatedTool(externalChatId, created, openAIPromptOnMount);
    else sayNotAdded();
    setChosenId(undefined);
  };
  const addToNewFolder = () => {
    reactiveCreateTool({ tool, openAIPromptOnMount });
    navigation.navigate('FolderForm', { screen: 'NewFolder' });
  };
  const loadMore = () => {
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };

  return (
    <Box flex={1} backgroundColor="white">
      <FlatList
        data={discussions}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { paddingBottom: bottom }]}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        onEndReached={loadMore}
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        renderItem={({ item }) => (
          <FolderSelectItem
            discussion={item}
            showChevron={item.id !== chosenId}
            showLoadingIndicator={item.id === chosenId}
            onPress={() => void create(item.id, item.externalChatId)}
          />
        )}
        ListHeaderComponent={<ListHeader tool={tool} />}
        ListEmptyComponent={loading ? <ActivityIndicator marginVertical="m" /> : undefined}
        ListFooterComponent={
          <SurfaceAwareContainer alignItems="flex-start" paddingVertical="s">
            <PlainTextButton label="Add to new folder" color="ctaPrimaryText" onPress={addToNewFolder} />
          </SurfaceAwareContainer>
        }
      />
    </Box>
  );
}

const Header = ({ title }: { title: string }) => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title={title} />}
  />
);

const ListHeader = ({ tool }: { tool: ToolKind }) => (
  <SurfaceAwareContainer paddingTop="xl" paddingBottom="xs">
    <Box alignItems="center" rowGap="xs" marginBottom="xl">
      <Icon name={getIconNameByToolType(tool)} size={32} />
      <Text variant="display-xl" fontWeight="medium">
        {getReadableToolType(tool)}
      </Text>
    </Box>
    <Text fontWeight="bold">Folder</Text>
    <Text variant="subtext">Choose folder to add this tool</Text>
  </SurfaceAwareContainer>
);
