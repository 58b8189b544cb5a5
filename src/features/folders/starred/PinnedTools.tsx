import { FOLDER_TILE_RATIO } from '@/core/config/constants';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import type { ComponentInput } from '@/design/primitives/renderPropsComponent';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { useLists } from '@/features/tools/useLists';
import {
  ESTIMATED_CONDENSED_TILE_HEIGHT,
  ToolPreviewTile,
  type ToolTileVariant,
} from '../toolTile/ToolPreviewTile';
import { ListEmpty } from './ListEmpty';
import { type PinnedListType, useStarredTools } from './useStarredTools';

const MAX_PRIMARY_TOOLS = 4;

interface PinnedToolsProps {
  listType: PinnedListType;
  ListTitleComponent?: ComponentInput;
  toolPreviewVariant?: ToolTileVariant;
  showAll?: boolean;
  containerSize?: number | undefined;
  numColumnsOverride?: number | undefined;
  /** Keeps the last tiles above the edge of the screen. */
  inset?: boolean;
  /** Shows these lists instead. */
  listIds?: readonly string[] | undefined;
  onPressItem?: () => void;
}

/** Tools of all folders in one grid. */
export function PinnedTools({
  listType,
  ListTitleComponent,
  toolPreviewVariant = 'default',
  showAll = false,
  containerSize,
  numColumnsOverride,
  inset = false,
  listIds,
  onPressItem,
}: PinnedToolsProps) {
  const isPrimaryList = listIds !== undefined;
  const { bottom } = usePlatformInsets();
  const starred = useStarredTools({ listType, showAll, skip: isPrimaryList });
  const primary = useLists({ listIds, limit: MAX_PRIMARY_TOOLS });
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO, containerSize, false, numColumnsOverride);
  const isCondensed = toolPreviewVariant.includes('condensed');
  const tools: readonly ToolRecord[] = isPrimaryList ? primary.lists : starred.tools;

  return (
    <MasonryTileList
      {...grid}
      itemHeight={isCondensed ? ESTIMATED_CONDENSED_TILE_HEIGHT : grid.itemHeight}
      data={tools}
      keyExtractor={({ id }) => id}
      renderItem={({ item }, tileWidth = grid.itemWidth) => (
        <ToolPreviewTile
          variant={toolPreviewVariant}
          tool={item}
          tileWidth={tileWidth}
          onPressItem={onPressItem}
        />
      )}
      ListHeaderComponent={ListTitleComponent}
      ListEmptyComponent={
        <ListEmpty
          loading={isPrimaryList ? primary.loading : starred.loading}
          listType={listType}
          isPrimaryList={isPrimaryList}
        />
      }
      contentContainerStyle={{ paddingBottom: inset ? bottom : 0 }}
    />
  );
}
