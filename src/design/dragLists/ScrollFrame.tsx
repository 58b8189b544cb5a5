import {
  createContext,
  type ReactElement,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  RefreshControl,
  type RefreshControlProps,
  type ScrollViewProps,
  View,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { useKeptFocus } from '@/platform/focus/useKeptFocus';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardScroll';
import { hasMouse } from '@/platform/pointer/hasMouse';
import { canPullToRefresh } from '@/platform/pointer/pullToRefresh';
import { NoticeRoom } from '../layout/NoticeRoom';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { RefreshButton } from './RefreshButton';
import type { ScrollBounds, Scroller } from './useScroller';

/** The part of a list's entries that is worth drawing. */
export interface Range {
  from: number;
  to: number;
}

export interface ScrollFrameProps
  extends Pick<
    ScrollViewProps,
    'contentContainerStyle' | 'scrollEnabled' | 'keyboardShouldPersistTaps' | 'showsVerticalScrollIndicator'
  > {
  ListHeaderComponent?: ComponentInput;
  ListFooterComponent?: ComponentInput;
  ListEmptyComponent?: ComponentInput;
  /** What the list is about: with another subject it begins at its top. */
  subject?: string | undefined;
  /** Hears how far the list is scrolled. */
  onScrolled?: ((top: number) => void) | undefined;
  onEndReached?: (() => void) | undefined;
  /** In visible heights. */
  onEndReachedThreshold?: number | undefined;
  refreshing?: boolean | undefined;
  onRefresh?: (() => void | Promise<void>) | undefined;
  refreshControl?: ReactElement<RefreshControlProps> | undefined;
  /** The height of the screen that other things take. */
  containerVerticalInsets?: number | undefined;
  /** Keeps a focused text field inside a row above the keyboard. */
  keyboardAware?: boolean | undefined;
}

interface InnerProps extends ScrollFrameProps {
  /** For those who scroll by themselves. */
  scroller?: Scroller;
  count: number;
  bodyHeight: number;
  /** A row shows buttons of its own, which may reach to where a list is refreshed. */
  hasActiveRow?: boolean;
  children: (range: Range) => ReactNode;
}

const STEP = 120;
const ALL: Range = { from: Number.NEGATIVE_INFINITY, to: Number.POSITIVE_INFINITY };

const InsideList = createContext(false);

/** What stands around the entries of a list. Inside another list it leaves the scrolling to that one. */
export function ScrollFrame(props: InnerProps) {
  const { ListHeaderComponent, ListFooterComponent, ListEmptyComponent, count, bodyHeight, children } = props;
  const isInside = useContext(InsideList);
  if (!isInside) return <OwnScrollFrame {...props} />;
  return (
    <View>
      {renderPropsComponent(ListHeaderComponent)}
      {count === 0 && renderPropsComponent(ListEmptyComponent)}
      <View style={{ height: bodyHeight }}>{children(ALL)}</View>
      {renderPropsComponent(ListFooterComponent)}
    </View>
  );
}

function OwnScrollFrame(props: InnerProps) {
  const { ListHeaderComponent, ListFooterComponent, ListEmptyComponent, count, bodyHeight, children } = props;
  const {
    scroller,
    onEndReached,
    onEndReachedThreshold = 1,
    keyboardAware,
    containerVerticalInsets = 0,
  } = props;
  const windowHeight = useWindowDimensions().height;
  const [top, setTop] = useState(0);
  const [measuredHeight, setVisibleHeight] = useState(0);
  const [listTop, setListTop] = useState(0);
  const keptFocus = useKeptFocus();
  const visibleHeight = measuredHeight || windowHeight - containerVerticalInsets;
  const margin = Math.max(visibleHeight * 0.75, 300);

  const { subject } = props;
  const shownSubject = useRef(subject);
  useEffect(() => {
    if (shownSubject.current !== subject) scroller?.view.current?.scrollTo({ y: 0, animated: false });
    shownSubject.current = subject;
  }, [subject, scroller]);

  const unseen = listTop + bodyHeight - top - visibleHeight;
  const isNearEnd = measuredHeight > 0 && count > 0 && unseen < onEndReachedThreshold * visibleHeight;
  const askForMore = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    // Each length is asked about once, and again when somebody comes back to the end.
    if (isNearEnd && count > 0) askForMore();
  }, [isNearEnd, count]);

  const tell = (change: Partial<ScrollBounds>) =>
    scroller?.bounds.set({ ...scroller.bounds.get(), ...change });
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // The last news of a scroll may come when another screen has opened, where nothing has a place.
    if (layoutMeasurement.height === 0) return;
    props.onScrolled?.(contentOffset.y);
    setTop(Math.floor(Math.max(contentOffset.y, 0) / STEP) * STEP);
  };
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    setVisibleHeight(height);
    tell({ visibleHeight: height });
  };
  const handleListLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    setListTop(nativeEvent.layout.y);
    tell({ listTop: nativeEvent.layout.y });
  };

  const { refreshing = false, onRefresh, refreshControl } = props;
  const pull =
    refreshControl ?? (onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />);
  const refreshButton = !canPullToRefresh && pull && !props.hasActiveRow && <RefreshButton {...pull.props} />;
  const ScrollView = keyboardAware ? KeyboardAwareScrollView : Animated.ScrollView;
  return (
    <ScrollView
      ref={scroller?.view as never}
      style={{ flex: 1 }}
      contentContainerStyle={props.contentContainerStyle}
      scrollEnabled={props.scrollEnabled}
      keyboardShouldPersistTaps={props.keyboardShouldPersistTaps}
      showsVerticalScrollIndicator={props.showsVerticalScrollIndicator ?? false}
      scrollEventThrottle={16}
      onScroll={handleScroll}
      onLayout={handleLayout}
      onContentSizeChange={(_, contentHeight) => tell({ contentHeight })}
      refreshControl={canPullToRefresh ? pull : undefined}
    >
      <InsideList value={true}>
        {renderPropsComponent(ListHeaderComponent)}
        {hasMouse() && refreshButton}
        {count === 0 && renderPropsComponent(ListEmptyComponent)}
        <View {...keptFocus} style={{ height: bodyHeight }} onLayout={handleListLayout}>
          {children({ from: top - listTop - margin, to: top - listTop + visibleHeight + STEP + margin })}
        </View>
        {renderPropsComponent(ListFooterComponent)}
        {!hasMouse() && refreshButton}
        <NoticeRoom />
      </InsideList>
    </ScrollView>
  );
}
