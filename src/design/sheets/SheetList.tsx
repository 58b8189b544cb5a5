import { createContext, use, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { FlatList, type FlatListProps } from 'react-native';
import { GestureDetector, type PanGesture, useNativeGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';

export const SheetScroll = createContext<{ gesture: PanGesture; scrolled: SharedValue<number> } | null>(null);

/** A list inside a sheet: pulled down at its beginning, it takes the sheet along. */
export function SheetList<Item>(props: FlatListProps<Item>) {
  const sheet = use(SheetScroll);
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const scrolls = contentHeight > height + 1;
  const scrolling = useNativeGesture({
    enabled: scrolls,
    simultaneousWith: sheet?.gesture,
    // A finger goes on scrolling beyond the edge.
    shouldCancelWhenOutside: false,
  });
  return (
    <GestureDetector gesture={scrolling}>
      <FlatList
        bounces={false}
        overScrollMode="never"
        scrollEventThrottle={16}
        scrollEnabled={scrolls}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, next) => setContentHeight(next)}
        onScroll={({ nativeEvent }) => sheet?.scrolled.set(nativeEvent.contentOffset.y)}
        {...props}
      />
    </GestureDetector>
  );
}
