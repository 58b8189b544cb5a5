import { type RouteProp, useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/app/config/constants';
import { getReadableToolType } from '@/app/config/readableToolType';
import type { Routes } from '@/app/navigation/routes';
import { sendError } from '@/app/reporting/crashReporter';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import { useDiscussionList } from '../data/useDiscussionList';
import { MasonryTileList } from '../dragLists/MasonryTileList';
import { useSingleColumnListProps } from '../dragLists/useSingleColumnListProps';
import { FolderSelectItem } from '../FolderSelectItem';
import { useConfirmMoveFolder } from './useConfirmMoveFolder';

const ROW_HEIGHT = 58;

/** The folders that a tool can move to. */
export function FolderPicker() {
  const { itemId, toolType, externalChatId } = useRoute<RouteProp<Routes, 'FolderPicker'>>().params;
  const folders = useDiscussionList();
  const [ConfirmSheet, showConfirmMoveFolder] = useConfirmMoveFolder(itemId, toolType);
  const { bottom } = usePlatformInsets();
  useScreenHeader(<FolderPickerHeader />);

  const loadMore = () => {
    const { hasNextPage, fetchMore, cursor } = folders;
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };
  return (
    <Box flex={1} backgroundColor="white">
      <MasonryTileList
        {...useSingleColumnListProps(ROW_HEIGHT)}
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
        contentContainerStyle={{ paddingBottom: bottom }}
      />
      <ConfirmSheet type="confirm" />
    </Box>
  );
}

const FolderPickerHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Choose a folder" />}
    RightAlignedComponent={<TextButton label="Cancel" useGoBack />}
  />
);
