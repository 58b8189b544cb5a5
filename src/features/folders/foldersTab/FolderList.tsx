import { useEffect, useEffectEvent } from 'react';
import { DEFAULT_PAGINATION_THRESHOLD, FOLDER_TILE_RATIO } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { useReactiveSettings } from '@/core/state/settings';
import { wait } from '@/core/timing/wait';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useDiscussionList } from '../data/useDiscussionList';
import { FolderItem } from '../folderTile/FolderItem';
import { FolderTemplatesList } from '../templates/FolderTemplatesList';
import type { FolderGridProps } from './folderGridProps';
import { ListHeader } from './ListHeader';
import { useFirstTimeNavigateIntoFolder } from './useFirstTimeNavigateIntoFolder';

const REFRESH_DELAY = 250;

/** The family's folders, with templates for more below them. */
export function FolderList(gridProps: FolderGridProps) {
  const { containerSize, numColumnsOverride } = gridProps;
  const { photoSize } = useReactiveSettings('dashboard').folders;
  const { discussions, error, cursor, hasNextPage, fetchMore, refreshing, onRefresh } = useDiscussionList();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO, containerSize, false, numColumnsOverride);
  useFirstTimeNavigateIntoFolder();

  const refresh = useEffectEvent(() => void wait(REFRESH_DELAY).then(onRefresh));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other photos are a reason to read the folders anew
  useEffect(() => refresh(), [photoSize]);

  if (!discussions && error && !refreshing)
    return <LoadFailed text="Your folders can't be read right now." onTryAgain={onRefresh} />;
  if (!discussions) return <ActivityIndicator size="large" backgroundColor="white" />;
  return (
    <Box flex={1} backgroundColor="white">
      <MasonryTileList
        {...grid}
        data={discussions}
        keyExtractor={({ id }) => id}
        renderItem={({ item }, tileWidth = grid.itemWidth) => (
          <FolderItem variant="active" item={item} tileWidth={tileWidth} />
        )}
        refreshing={refreshing}
        onRefresh={onRefresh}
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        onEndReached={() => {
          if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
        }}
        ListHeaderComponent={<ListHeader {...gridProps} />}
        ListFooterComponent={<FolderTemplatesList {...gridProps} />}
      />
    </Box>
  );
}
