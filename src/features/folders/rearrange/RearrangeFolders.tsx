import { RefreshControl } from 'react-native';
import {
  DEFAULT_PAGINATION_THRESHOLD,
  FOLDER_TILE_RATIO,
  NAVIGATION_HEADER_HEIGHT,
} from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionList } from '@/features/folders/data/useDiscussionList';
import { useRefreshing } from '@/features/folders/data/useRefreshing';
import { FolderListEmpty } from '@/features/folders/foldersTab/FolderListEmpty';
import { FolderItem } from '@/features/folders/folderTile/FolderItem';
import { SaveCustomOrderButton } from './SaveCustomOrderButton';
import { useEditDiscussionSortOrder } from './useEditDiscussionSortOrder';
import { useServerOrder } from './useServerOrder';

const LIST_KEY = 'FolderList';

/** Gives the folders an order of their own. Each drop is saved; "Save" makes the tab show that order. */
export function RearrangeFolders() {
  useScreenHeader(<RearrangeFoldersHeader />);
  const { discussions, cursor, hasNextPage, fetchMore, refetch } = useDiscussionList(
    'custom',
    'network-only',
  );
  const { handleEditDiscussionSortOrder } = useEditDiscussionSortOrder();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO);
  const { takeServerOrder, takeBack } = useServerOrder({
    listKey: LIST_KEY,
    rows: discussions ?? [],
    read: async () => (await refetch()).data?.topics?.nodes,
  });
  const refreshControl = useRefreshing(takeServerOrder);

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
        refreshControl={<RefreshControl {...refreshControl} />}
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
