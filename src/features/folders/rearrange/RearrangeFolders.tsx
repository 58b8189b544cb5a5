import { RefreshControl } from 'react-native';
import {
  DEFAULT_PAGINATION_THRESHOLD,
  FOLDER_TILE_RATIO,
  NAVIGATION_HEADER_HEIGHT,
} from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionList } from '../data/useDiscussionList';
import { FolderListEmpty } from '../foldersTab/FolderListEmpty';
import { FolderItem } from '../folderTile/FolderItem';
import { SaveCustomOrderButton } from './SaveCustomOrderButton';
import { useEditDiscussionSortOrder } from './useEditDiscussionSortOrder';

const LIST_KEY = 'FolderList';

/** Gives the folders an order of their own. Each drop is saved; "Save" makes the tab show that order. */
export function RearrangeFolders() {
  useScreenHeader(<RearrangeFoldersHeader />);
  const { discussions, cursor, hasNextPage, fetchMore, refreshing, onRefresh } = useDiscussionList('custom');
  const { handleEditDiscussionSortOrder } = useEditDiscussionSortOrder();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO);
  const { takeBack } = useSavedOrder(LIST_KEY, discussions ?? [], ({ id }) => id);

  if (!discussions) return <ActivityIndicator size="large" backgroundColor="white" />;
  return (
    <Box flex={1} backgroundColor="white">
      <DraggableFlatList
        key={`${grid.numColumns}-rearranging-folders`}
        {...grid}
        listKey={LIST_KEY}
        data={discussions}
        keyExtractor={({ id }) => id}
        renderItem={({ item }, tileWidth = grid.itemWidth) => (
          <FolderItem variant="sorting" item={item} tileWidth={tileWidth} />
        )}
        containerVerticalInsets={NAVIGATION_HEADER_HEIGHT}
        ListEmptyComponent={
          <FolderListEmpty
            title="Somehow you've attempted to rearrange folders that do not exist!"
            description="Create some folders and come back to this screen to arrange them however you'd like."
          />
        }
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        onEndReached={() => {
          if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
        }}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        onDragEnd={(_positions, key, toIndex) =>
          void handleEditDiscussionSortOrder(toIndex, key).catch(takeBack)
        }
      />
    </Box>
  );
}

const RearrangeFoldersHeader = () => (
  <ScreenHeader
    TitleComponent={
      <Text fullWidth role="heading" fontWeight="medium" color="grey" numberOfLines={1}>
        Press and hold to rearrange folders
      </Text>
    }
    RightAlignedComponent={<SaveCustomOrderButton />}
  />
);
