import { useReactiveVar } from '@apollo/client/react';
import { RefreshControl } from 'react-native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { reactiveDraggableFlatListActiveKey } from '@/core/state/reactiveVariables';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import type { DragListOptions } from '@/design/dragLists/useDragList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { translateColorValues } from '@/design/theme/colorMaths';
import type { StackRecord, ToolRecord } from '@/features/tools/toolRecord';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { SubfolderPreviewTile } from '../toolTile/SubfolderPreviewTile';
import { ToolPreviewTile, type ToolTileVariant } from '../toolTile/ToolPreviewTile';

type Rows =
  { stackable: true; data: readonly StackRecord[] } | { stackable?: false; data: readonly ToolRecord[] };

type RearrangeToolsListProps = Rows & {
  listKey: string;
  toolPreviewTileVariant?: ToolTileVariant;
  onDragEnd: NonNullable<DragListOptions<unknown>['onDragEnd']>;
  onRefresh?: () => Promise<unknown>;
  onEndReached?: () => void;
};

const isSubfolder = (row: StackRecord | ToolRecord): row is StackRecord =>
  'manuallyCreated' in row && row.manuallyCreated === true;

/** The tool of a row: the row itself, or what its stack wraps. */
const toolOf = (row: StackRecord | ToolRecord): ToolRecord | undefined =>
  'items' in row && 'manuallyCreated' in row ? row.items?.[0] : (row as ToolRecord);

/** A grid of tools to put in order. The caller saves what was dropped where. */
export function RearrangeToolsList({
  listKey,
  data,
  toolPreviewTileVariant = 'condensed',
  stackable = false,
  onDragEnd,
  onRefresh,
  onEndReached,
}: RearrangeToolsListProps) {
  const { Surface } = useSurface();
  const { bottom } = usePlatformInsets();
  const ratio = Surface.select({ phone: 5 / 11, tabletPortrait: 7 / 11, tabletLandscape: 7 / 11 });
  const grid = useMultiColumnTileListProps(ratio);
  const rows: readonly (StackRecord | ToolRecord)[] = data;

  const activeKey = useReactiveVar(reactiveDraggableFlatListActiveKey);
  const dragged = rows.find(({ id }) => id === activeKey);
  const isToolDragged = stackable && dragged !== undefined && !isSubfolder(dragged);

  const refreshControl = useRefreshing(async () => onRefresh?.());

  const renderTile = (row: StackRecord | ToolRecord, width: number) => {
    const asPicture = { tileWidth: width, disabled: true, disabledOpacity: 1 };
    if (isSubfolder(row)) return <SubfolderPreviewTile variant="condensed" subfolder={row} {...asPicture} />;
    const tool = toolOf(row);
    return tool ? <ToolPreviewTile variant={toolPreviewTileVariant} tool={tool} {...asPicture} /> : null;
  };

  return (
    <Box flex={1} backgroundColor="white">
      <DraggableFlatList
        key={grid.numColumns}
        {...grid}
        listKey={listKey}
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }, width = grid.itemWidth - 2 * grid.itemSpacing) => renderTile(item, width)}
        stackableKeys={isToolDragged ? rows.map(({ id }) => id) : []}
        onDragEnd={onDragEnd}
        onEndReached={onEndReached}
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        refreshControl={onRefresh && <RefreshControl {...refreshControl} />}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListHeaderComponent={stackable && rows.length > 1 ? <StackingHint /> : undefined}
      />
    </Box>
  );
}

function StackingHint() {
  const { discussion } = useDiscussionByExternalChatId();
  const [, , , , text] = translateColorValues(discussion?.background ?? undefined);
  return (
    <Text variant="subtext" textAlign="center" fontWeight="bold" marginBottom="s" hexColor={text}>
      Drag a tool onto another tool to create a subfolder
    </Text>
  );
}
