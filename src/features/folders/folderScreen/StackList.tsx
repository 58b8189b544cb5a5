import { DEFAULT_PAGINATION_THRESHOLD, FOLDER_TILE_RATIO } from '@/app/config/constants';
import { useCallbackAfterMount } from '@/app/navigation/useCallbackAfterMount';
import { sendError } from '@/app/reporting/crashReporter';
import { useMultiColumnTileListProps } from '@/shared/components/layout/gridDimensions';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { ActivityIndicator } from '@/shared/components/primitives/ActivityIndicator';
import type { ComponentInput } from '@/shared/components/primitives/renderPropsComponent';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useRefreshing } from '../data/useRefreshing';
import { useFolderUpdates, useStacks } from '../data/useStacks';
import { MasonryTileList } from '../dragLists/MasonryTileList';
import { LoadFailed } from '../LoadFailed';
import { SubfolderPreviewTile } from '../toolTile/SubfolderPreviewTile';
import { ToolPreviewTile } from '../toolTile/ToolPreviewTile';
import type { StackRecord } from '../toolTile/toolRecord';
import { AddFamilyBanner } from './AddFamilyBanner';

interface StackListProps {
  externalChatId: string | undefined;
  ListHeaderComponent: ComponentInput;
}

/** The tools and subfolders of a folder, kept live. */
export function StackList({ externalChatId, ListHeaderComponent }: StackListProps) {
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const { data, error, cursor, hasNextPage, refetch, fetchMore } = useStacks(discussion?.id);
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO);
  const refreshing = useRefreshing(refetch);
  const { bottom } = usePlatformInsets();

  const readAnew = () => {
    if (discussion) refetch().catch(sendError);
  };
  useFolderUpdates(discussion?.id, readAnew);
  useCallbackAfterMount({ onFocus: readAnew });

  const loadMore = () => {
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };

  if (!data && error && !refreshing.refreshing)
    return <LoadFailed text="This folder can't be read right now." onTryAgain={refreshing.onRefresh} />;
  if (!data) return <ActivityIndicator size="large" />;
  return (
    <MasonryTileList
      {...grid}
      {...refreshing}
      data={data}
      keyExtractor={({ id }) => id}
      renderItem={({ item }, tileWidth = grid.itemWidth) => renderStack(item, tileWidth)}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={AddFamilyBanner}
      contentContainerStyle={{ paddingBottom: bottom }}
      onEndReached={loadMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
    />
  );
}

function renderStack(stack: StackRecord, tileWidth: number) {
  if (stack.manuallyCreated) return <SubfolderPreviewTile subfolder={stack} tileWidth={tileWidth} />;
  const tool = stack.items?.[0];
  return tool && <ToolPreviewTile tool={tool} tileWidth={tileWidth} />;
}
