import { useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_THRESHOLD, FOLDER_TILE_RATIO } from '@/core/config/constants';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { FamilyName } from '@/media/familyName/FamilyName';
import { useArchivedFolders } from '../data/useArchivedFolders';
import { FolderItem } from '../folderTile/FolderItem';
import { FolderListEmpty } from './FolderListEmpty';
import type { FolderGridProps } from './folderGridProps';

export function ArchivedFoldersList({ containerSize, numColumnsOverride }: FolderGridProps) {
  const isInTab = useRoute().name === 'Folders';
  const { archivedFolders, loading, refreshing, onRefresh, handleFetchMore } = useArchivedFolders();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO, containerSize, false, numColumnsOverride);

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
