import { StyleSheet, View } from 'react-native';
import { type GridSettings, placeInColumns } from './cellLayout';
import { ListCell } from './ListCell';
import { distinctKeys } from './positions';
import { ScrollFrame, type ScrollFrameProps } from './ScrollFrame';
import { type RenderItem, useCells } from './useCells';

interface MasonryTileListProps<T> extends ScrollFrameProps, GridSettings {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  /** The second argument is the width to draw the tile in. */
  renderItem: RenderItem<T>;
}

/** Tiles of differing heights in columns. Inside another list, as its header or footer, it scrolls with that one. */
export function MasonryTileList<T>({ data, keyExtractor, renderItem, ...props }: MasonryTileListProps<T>) {
  const keys = distinctKeys(data.map(keyExtractor));
  const { contents, layout, measure, hasMoved } = useCells({
    data,
    keys,
    renderItem,
    order: keys,
    preview: keys,
    grid: props,
    place: placeInColumns,
  });
  return (
    <ScrollFrame {...props} count={data.length} bodyHeight={layout.height}>
      {({ from, to }) =>
        keys.length > 0 && (
          <View role="list" style={StyleSheet.absoluteFill}>
            {keys.map((key) => {
              const cell = layout.cells.get(key);
              if (!cell || cell.y > to || cell.y + cell.height < from) return null;
              return (
                <ListCell
                  key={key}
                  id={key}
                  {...cell}
                  minHeight={undefined}
                  onMeasure={measure}
                  hasMoved={hasMoved(key)}
                >
                  {contents.get(key)}
                </ListCell>
              );
            })}
          </View>
        )
      }
    </ScrollFrame>
  );
}
