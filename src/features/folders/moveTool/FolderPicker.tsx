import { type RouteProp, useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionList } from '../data/useDiscussionList';
import { FolderSelectItem } from '../FolderSelectItem';
import { useConfirmMoveFolder } from './useConfirmMoveFolder';

const ROW_HEIGHT = 58;

/** The folders that a tool can move to. */
export function FolderPicker() {
  const { itemId, toolType, externalChatId } = useRoute<RouteProp<Routes, 'FolderPicker'>>().params;
  const folders = useDiscussionList();
  const [ConfirmSheet, showConfirmMoveFolder] = useConfirmMoveFolder(itemId, toolType);
  const { bottom } = usePlatformInsets();
  const { width } = useWindowDimensions();
  useScreenHeader(<FolderPickerHeader />);

  const loadMore = () => {
    const { hasNextPage, fetchMore, cursor } = folders;
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };
  return (
    <Box flex={1} backgroundColor="white">
      <MasonryTileList
        {...useSingleColumnListProps(ROW_HEIGHT, Math.min(width, column.maxWidth))}
        data={folders.discussions?.filter((folder) => folder.externalChatId !== externalChatId) ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <FolderSelectItem
            discussion={item}
            showChevron
            onPress={showConfirmMoveFolder && (() => showConfirmMoveFolder(item))}
          />
        )}
        ListHeaderComponent={
          <SurfaceAwareContainer paddingVertical="m">
            <Text variant="display-s" fontWeight="medium">
              Select a folder you would like to move this {getReadableToolType(toolType)} to.
            </Text>
          </SurfaceAwareContainer>
        }
        refreshing={folders.refreshing}
        onRefresh={folders.onRefresh}
        onEndReached={loadMore}
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        contentContainerStyle={[column, { paddingBottom: bottom }]}
      />
      <ConfirmSheet type="confirm" />
    </Box>
  );
}

const FolderPickerHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Choose a folder" />}
    RightAlignedComponent={<TextButton label="Cancel" useGoBack />}
  />
);
