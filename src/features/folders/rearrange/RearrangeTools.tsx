import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Text } from '@/design/primitives/Text';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useStacks } from '../data/useStacks';
import { RearrangeToolsList } from './RearrangeToolsList';
import { useEditStack } from './useEditStack';
import { useEditStackItemOrder } from './useEditStackItemOrder';
import { useMoveStackItemToSubFolder } from './useMoveStackItemToSubFolder';
import { useStack } from './useStack';

/** Puts the tiles of a folder, or of one of its subfolders, in order. */
export function RearrangeTools() {
  const stackId = useRoute<RouteProp<Routes, 'RearrangeTools'>>().params?.stackId;
  const { discussion } = useDiscussionByExternalChatId();
  useScreenHeader(<RearrangeToolsHeader />);
  if (!discussion) return <ActivityIndicator size="large" backgroundColor="white" />;
  return stackId ? (
    <SubfolderTools discussionId={discussion.id} stackId={stackId} />
  ) : (
    <FolderTools discussionId={discussion.id} />
  );
}

function FolderTools({ discussionId }: { discussionId: string }) {
  const { data = [], cursor, hasNextPage, refetch, fetchMore } = useStacks(discussionId);
  const { handleEditStack } = useEditStack();
  const { handleMoveStackItemToSubFolder } = useMoveStackItemToSubFolder();

  const { takeBack } = useSavedOrder('ToolList', data, ({ id }) => id);

  const saveDrop = (key: string, toIndex: number, ontoKey: string | undefined) => {
    const dragged = data.find(({ id }) => id === key);
    if (!dragged) return undefined;
    if (ontoKey === undefined) return handleEditStack(key, { sortOrder: toIndex });
    const tool = dragged.items?.[0];
    // What is dropped may have become a subfolder while it was held.
    if (!tool || dragged.manuallyCreated) return undefined;
    return handleMoveStackItemToSubFolder({
      discussionId,
      tool,
      toIndex,
      draggedStackId: key,
      targetStackId: ontoKey,
    });
  };
  return (
    <RearrangeToolsList
      stackable
      listKey="ToolList"
      data={data}
      onRefresh={refetch}
      onEndReached={() => {
        if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
      }}
      onDragEnd={(_positions, key, toIndex, ontoKey) => {
        saveDrop(key, toIndex, ontoKey)?.catch(takeBack);
      }}
    />
  );
}

function SubfolderTools({ discussionId, stackId }: { discussionId: string; stackId: string }) {
  const { stack } = useStack(stackId);
  const tools = stack?.items ?? [];
  const { handleEditStackItemOrder } = useEditStackItemOrder();
  const { takeBack } = useSavedOrder('SubfolderToolList', tools, ({ id }) => id);
  return (
    <RearrangeToolsList
      listKey="SubfolderToolList"
      data={tools}
      onDragEnd={(_positions, key, toIndex) => {
        const tool = tools.find(({ id }) => id === key);
        if (tool) handleEditStackItemOrder(discussionId, stackId, tool, toIndex).catch(takeBack);
      }}
    />
  );
}

const RearrangeToolsHeader = () => (
  <ScreenHeader
    TitleComponent={
      <Text flex={1} role="heading" fontWeight="medium" color="greyDark" numberOfLines={1}>
        Press and hold to rearrange tools
      </Text>
    }
    RightAlignedComponent={<TextButton label="Done" useGoBack />}
  />
);
