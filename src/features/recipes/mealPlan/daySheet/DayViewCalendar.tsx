import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { addListener } from '@/core/state/eventBus';
import { useNextDay } from '@/core/state/useNextDay';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { useLingering } from '@/design/modals/useLingering';
import { useBottomSheetStyles } from '@/design/sheets/useBottomSheetStyles';
import { useSheetPlace } from '@/design/sheets/useSheetPlace';
import { dayNumber } from '@/features/calendar/pager/pageNumbers';
import { moveFocus } from '@/platform/focus/moveFocus';
import { clip } from '@/platform/views/clip';
import { AnimatedHandleButton } from './AnimatedHandleButton';
import { CalendarView } from './CalendarView';

/** Of the screen. */
const HALF_HEIGHT = 0.5;
const FULL_HEIGHT = 0.9;
/** What lies below the edge: of the collapsed sheet, the half and the highest one. */
const DEPTHS = [1, 1 - HALF_HEIGHT / FULL_HEIGHT, 0];
const [COLLAPSED, HALF] = [0, 1];
const CLOSING_MS = 400;

/** The family's day in a sheet over the plan, so that meals fit what else is on. */
export function DayViewCalendar() {
  const isFocused = useIsFocused();
  const { bottom } = usePlatformInsets();
  const [index, setIndex] = useState(COLLAPSED);
  if (!isFocused && index !== COLLAPSED) setIndex(COLLAPSED);
  const [page, setPage] = useState(() => dayNumber(new Date()));
  useNextDay((today, lastDay) => {
    if (page === dayNumber(startOfLocalDay(lastDay))) setPage(dayNumber(startOfLocalDay(today)));
  });
  const isOpen = index !== COLLAPSED;
  // Collapsed, it holds nothing that keys could reach.
  const hasContent = useLingering(isOpen, CLOSING_MS);

  const open = () => setIndex(HALF);
  const collapse = () => setIndex(COLLAPSED);
  const show = useEffectEvent((day: Date) => {
    if (!isFocused) return;
    setPage(dayNumber(day));
    open();
  });
  useEffect(() => addListener('viewMealPlanDate', (day) => show(day)), []);
  useHandleEscapeKey(collapse, isOpen);
  const content = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (isOpen && content.current ? moveFocus(content.current) : undefined), [isOpen]);

  useBottomEdge(isOpen ? 0 : DASHBOARD_BOTTOM_TAB_BAR_HEIGHT);
  const { gesture, view, sheetStyle, measure } = useSheetPlace({
    depth: DEPTHS[index] ?? 1,
    depths: DEPTHS,
    onDrag: (depth) => setIndex(DEPTHS.indexOf(depth)),
    peek: isFocused ? DASHBOARD_BOTTOM_TAB_BAR_HEIGHT + bottom : 0,
    enableOverDrag: true,
  });
  return (
    <View style={[StyleSheet.absoluteFill, styles.area, clip]}>
      <Animated.View
        onLayout={measure}
        style={[useBottomSheetStyles({ showShadow: true }), styles.sheet, sheetStyle]}
      >
        {/* The hours scroll; the sheet follows its handle. */}
        <GestureDetector gesture={gesture}>
          <View ref={view} collapsable={false}>
            <AnimatedHandleButton index={index} onPressOpen={open} />
          </View>
        </GestureDetector>
        <View ref={content} role="dialog" aria-label="Calendar" tabIndex={-1} style={styles.content}>
          {hasContent && <CalendarView page={page} onPageChange={setPage} onPressClose={collapse} />}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: { height: `${100 * FULL_HEIGHT}%` },
  content: { flex: 1 },
});
