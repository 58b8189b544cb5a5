import { useEffect } from 'react';
import { View } from 'react-native';
import type Animated from 'react-native-reanimated';
import { type AnimatedRef, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { DragArea } from './DragArea';
import { ScrollFrame } from './ScrollFrame';
import { type DragListOptions, useDragList } from './useDragList';
import { type ScrollBounds, useScroller } from './useScroller';
import { useSingleColumnListProps } from './useSingleColumnListProps';

/** The scroll view that a list lies in. */
export interface ScrollViewContext {
  listRef: AnimatedRef<Animated.ScrollView>;
  scrollPosition: SharedValue<number>;
  containerSize: number;
  visibleViewSize: number;
  /** The top of the list inside what is scrolled. */
  viewContainerOffset: number;
}

type DraggableListProps<T> = Pick<
  DragListOptions<T>,
  'data' | 'keyExtractor' | 'renderItem' | 'listKey' | 'onDragEnd' | 'longPressDuration'
> &
  ({ listContainerType: 'flatlist' } | { listContainerType: 'none'; scrollViewContext: ScrollViewContext });

const LIKELY_ROW_HEIGHT = 60;
const EVERYTHING = { from: Number.NEGATIVE_INFINITY, to: Number.POSITIVE_INFINITY };

/** Rows of differing heights that people reorder: a list of its own, or in place inside a scroll view. */
export function DraggableList<T>(props: DraggableListProps<T>) {
  return props.listContainerType === 'none' ? <ListInPlace {...props} /> : <ScrollingList {...props} />;
}

function ScrollingList<T>(props: DragListOptions<T>) {
  const scroller = useScroller();
  const list = useDragList(props, useSingleColumnListProps(LIKELY_ROW_HEIGHT), scroller);
  return (
    <ScrollFrame scroller={scroller} count={props.data.length} bodyHeight={list.layout.height}>
      {(range) => <DragArea list={list} range={range} />}
    </ScrollFrame>
  );
}

function ListInPlace<T>(props: DragListOptions<T> & { scrollViewContext: ScrollViewContext }) {
  const { listRef, scrollPosition, ...sizes } = props.scrollViewContext;
  const { containerSize, visibleViewSize, viewContainerOffset } = sizes;
  const bounds = useSharedValue<ScrollBounds>({ listTop: 0, visibleHeight: 0, contentHeight: 0 });
  useEffect(() => {
    bounds.set({
      listTop: viewContainerOffset,
      visibleHeight: visibleViewSize,
      contentHeight: containerSize,
    });
  }, [bounds, viewContainerOffset, visibleViewSize, containerSize]);
  const scroller = { view: listRef, offset: scrollPosition, bounds };
  const list = useDragList(props, useSingleColumnListProps(LIKELY_ROW_HEIGHT), scroller);
  return (
    <View style={{ height: list.layout.height }}>
      <DragArea list={list} range={EVERYTHING} />
    </View>
  );
}
