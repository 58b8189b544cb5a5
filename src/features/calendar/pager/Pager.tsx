import { type ReactNode, type Ref, useDeferredValue, useEffect, useImperativeHandle, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { keepHeldPointer } from '@/platform/pointer/heldPointer';
import { clip } from '@/platform/views/clip';
import { Page } from './Page';
import { usePages } from './usePages';

export interface PagerControls {
  /** Glides on by so many pages; back when negative. */
  turn: (pages: number) => void;
}

export interface PagerProps {
  ref?: Ref<PagerControls>;
  /** The page that is shown. Pages are whole numbers without an end. */
  page: number;
  /** Told when another page has come to rest. */
  onPageChange: (page: number) => void;
  renderPage: (page: number, isShown: boolean) => ReactNode;
  /** How many pages are ready on each side. */
  pageBuffer: number;
  /** Pages are as high as the pager, not the other way round. */
  fillsHeight?: boolean;
}

const pagesAround = (centre: number, buffer: number): number[] =>
  Array.from({ length: 2 * buffer + 1 }, (_, index) => centre - buffer + index);

/** Pages to swipe through sideways. */
export function Pager({ ref, page, onPageChange, renderPage, pageBuffer, fillsHeight = false }: PagerProps) {
  const { gesture, isHeld, firstPage, offset, turn, measure } = usePages(page, onPageChange);
  useImperativeHandle(ref, () => ({ turn }));
  const view = useRef<HostInstance>(null);
  useEffect(() => (view.current ? keepHeldPointer(view.current, isHeld) : undefined), [isHeld]);
  // What is in sight comes first, its neighbours when there is time.
  const centre = useDeferredValue<number | null>(page, null);
  const pages = centre === null ? [page] : pagesAround(centre, pageBuffer);
  if (!pages.includes(page)) pages.push(page);
  return (
    <GestureDetector gesture={gesture}>
      <View
        ref={view}
        collapsable={false}
        style={[fillsHeight && styles.fill, clip]}
        onLayout={({ nativeEvent: { layout } }) => measure(layout.width)}
      >
        {/* Seen by a hand that is faster than the next pages are drawn. */}
        {centre !== page && <ActivityIndicator size="large" style={StyleSheet.absoluteFill} />}
        {pages.map((index) => (
          <Page
            key={index}
            place={index - firstPage}
            offset={offset}
            isShown={index === page}
            fillsHeight={fillsHeight}
          >
            {renderPage(index, index === page)}
          </Page>
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
