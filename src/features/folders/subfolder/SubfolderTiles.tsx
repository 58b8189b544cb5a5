import { FOLDER_TILE_RATIO } from '@/core/config/constants';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { spacing } from '@/design/theme/tokens';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { ToolPreviewTile } from '../toolTile/ToolPreviewTile';
import { StackItemSelector } from './StackItemSelector';
import type { useToolSelection } from './useToolSelection';

interface SubfolderTilesProps {
  tools: readonly ToolRecord[];
  selection: ReturnType<typeof useToolSelection>;
}

export function SubfolderTiles({ tools, selection }: SubfolderTilesProps) {
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO);
  const renderTool = (tool: ToolRecord, tileWidth: number) => {
    const tile = (
      <ToolPreviewTile tool={tool} tileWidth={tileWidth} disabled={selection.isOn} disabledOpacity={1} />
    );
    if (!selection.isOn) return tile;
    return (
      <StackItemSelector
        width={tileWidth}
        label={tool.name ?? ''}
        selected={selection.selected.some(({ id }) => id === tool.id)}
        onPress={() => selection.toggle(tool.id)}
      >
        {tile}
      </StackItemSelector>
    );
  };
  return (
    <MasonryTileList
      {...grid}
      data={tools}
      keyExtractor={({ id }) => id}
      renderItem={({ item }, tileWidth = grid.itemWidth - 2 * grid.itemSpacing) =>
        renderTool(item, tileWidth)
      }
      contentContainerStyle={{ paddingTop: spacing.m, paddingBottom: spacing.bottomAffordance }}
    />
  );
}
