import type { GridSettings } from './cellLayout';
import { DragArea } from './DragArea';
import { ScrollFrame, type ScrollFrameProps } from './ScrollFrame';
import { type DragListOptions, useDragList } from './useDragList';
import { useScroller } from './useScroller';
import { useShowEntry } from './useShowEntry';

interface DraggableFlatListProps<T> extends DragListOptions<T>, ScrollFrameProps, GridSettings {
  /** An entry that looks lifted while nobody drags it. */
  activeStyledKey?: string | undefined;
  /** An entry that comes into sight when it is named. */
  shownKey?: string | undefined;
}

/** A long list, or a grid, that people reorder. It keeps their order until "forceUpdateDraggableFlatListPositions". */
export function DraggableFlatList<T>({ activeStyledKey, shownKey, ...props }: DraggableFlatListProps<T>) {
  const scroller = useScroller();
  const list = useDragList(props, props, scroller);
  useShowEntry(shownKey, list.layout, scroller);
  return (
    <ScrollFrame
      {...props}
      scroller={scroller}
      count={props.data.length}
      bodyHeight={list.layout.height}
      hasActiveRow={activeStyledKey !== undefined}
    >
      {(range) => (
        <DragArea
          list={list}
          range={range}
          minHeight={props.numColumns === 1 ? props.itemHeight : undefined}
          activeStyledKey={activeStyledKey}
        />
      )}
    </ScrollFrame>
  );
}
