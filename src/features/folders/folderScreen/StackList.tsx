import { DEFAULT_PAGINATION_THRESHOLD, FOLDER_TILE_RATIO } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { sendError } from '@/core/reporting/crashReporter';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import type { ComponentInput } from '@/design/primitives/renderPropsComponent';
import type { StackRecord } from '@/features/tools/toolRecord';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useStacks } from '../data/useStacks';
import { SubfolderPreviewTile } from '../toolTile/SubfolderPreviewTile';
import { ToolPreviewTile } from '../toolTile/ToolPreviewTile';
import { AddFamilyBanner } from './AddFamilyBanner';
import { EducationVideoTile } from './EducationVideoTile';

const EDUCATION_TILE = { id: 'education-video-tile' };

interface StackListProps {
  externalChatId: string | undefined;
  showEducationTile: boolean;
  ListHeaderComponent: ComponentInput;
}

/** The tools and subfolders of a folder, kept live. */
export function StackList({ externalChatId, showEducationTile, ListHeaderComponent }: StackListProps) {
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const { data, error, cursor, hasNextPage, refetch, fetchMore } = useStacks(discussion?.id);
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO);
  const refreshing = useRefreshing(refetch);
  const { bottom } = usePlatformInsets();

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
      data={showEducationTile ? [EDUCATION_TILE, ...data] : data}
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

function renderStack(stack: StackRecord | typeof EDUCATION_TILE, tileWidth: number) {
  if (!('items' in stack)) return <EducationVideoTile height={tileWidth * FOLDER_TILE_RATIO} />;
  if (stack.manuallyCreated) return <SubfolderPreviewTile subfolder={stack} tileWidth={tileWidth} />;
  const tool = stack.items?.[0];
  return tool && <ToolPreviewTile tool={tool} tileWidth={tileWidth} />;
}
