import { useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_THRESHOLD, FOLDER_TILE_RATIO } from '@/app/config/constants';
import { useCallbackAfterMount } from '@/app/navigation/useCallbackAfterMount';
import { FamilyName } from '@/media/familyName/FamilyName';
import { useMultiColumnTileListProps } from '@/shared/components/layout/gridDimensions';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/shared/components/primitives/ActivityIndicator';
import { useArchivedFolders } from '../data/useArchivedFolders';
import { MasonryTileList } from '../dragLists/MasonryTileList';
import { FolderItem } from '../folderTile/FolderItem';
import { FolderListEmpty } from './FolderListEmpty';
import type { FolderGridProps } from './folderGridProps';

export function ArchivedFoldersList({ containerSize, numColumnsOverride }: FolderGridProps) {
  const isInTab = useRoute().name === 'Folders';
  const { archivedFolders, loading, refreshing, onRefresh, handleFetchMore } = useArchivedFolders();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO, containerSize, false, numColumnsOverride);
  useCallbackAfterMount({ executeFocusCallbackOnMount: true, onFocus: () => void onRefresh() });

  if (!archivedFolders) return null;
  return (
    <MasonryTileList
      {...grid}
      data={archivedFolders}
      keyExtractor={({ id }) => id}
      renderItem={({ item }, tileWidth = grid.itemWidth) => (
        <FolderItem variant="archived" item={item} tileWidth={tileWidth} />
      )}
      ListHeaderComponent={
        <SurfaceAwareContainer marginBottom="xs">
          <FamilyName subtitle="Archived folders" />
        </SurfaceAwareContainer>
      }
      ListEmptyComponent={
        loading ? (
          <ActivityIndicator size="large" />
        ) : (
          <FolderListEmpty
            title="Archive is a space for the folders you're done with"
            description="Declutter your workspace of folders used for holidays or celebrations, until you're ready to use them again."
          />
        )
      }
      {...(isInTab ? {} : { refreshing, onRefresh })}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      onEndReached={handleFetchMore}
    />
  );
}
