import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import {
  type CalendarDetails as Details,
  reactiveCalendarItemBottomSheetHeight,
  reactiveTappedCalendarDetails,
} from '@/core/state/reactiveVariables';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { palette } from '@/design/theme/palette';
import { borderRadii, spacing } from '@/design/theme/tokens';
import { moveFocus } from '@/platform/focus/moveFocus';
import { type CalendarItem, getCalendarItemColors } from '../items/calendarItem';
import type { MealEntry } from '../items/mealEntries';
import { ItemDisplay } from './cards/ItemDisplay';
import { MealPlanDisplay } from './cards/MealPlanDisplay';
import { TasksDisplay } from './cards/TasksDisplay';
import { resetCalendarDetails, useCalendarDetails } from './useCalendarDetails';

const SLIDE = { duration: 200 };

/** Slides up from the bottom of the calendar with what was tapped. Only the screen in front opens it. */
export function CalendarDetails({ bottomInset = 0 }: { bottomInset?: number }) {
  const { details } = useCalendarDetails();
  const isFocused = useIsFocused();
  const window = useWindowDimensions();
  /** What was tapped before belongs to another screen. */
  const [closedKey, setClosedKey] = useState(details.key);
  const isOpen = isFocused && details.items !== undefined && details.key !== closedKey;
  /** Stays while the sheet slides out. */
  const [shown, setShown] = useState<Details>();
  if (isOpen && shown !== details) setShown(details);

  const [height, setHeight] = useState(window.height / 3);
  const bottom = bottomInset + spacing.s;
  const covered = isOpen ? height + bottom : 0;
  useBottomEdge(isOpen ? height + spacing.s : 0);
  const hidden = useSharedValue(1);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: hidden.get() * (height + 2 * bottom) }],
  }));
  const rest = useEffectEvent((covers: number) => {
    reactiveCalendarItemBottomSheetHeight(covers);
    if (isOpen) return;
    setShown(undefined);
    if (reactiveTappedCalendarDetails().key === shown?.key) resetCalendarDetails();
  });
  useEffect(() => {
    const onRest = () => rest(covered);
    const slideTo = withTiming(covered > 0 ? 0 : 1, SLIDE, (isAtRest) => {
      // Until it is laid out, the height is a guess.
      if (isAtRest) scheduleOnRN(onRest);
    });
    hidden.set(slideTo);
  }, [covered, hidden]);
  useEffect(
    () => () => {
      reactiveCalendarItemBottomSheetHeight(0);
      resetCalendarDetails();
    },
    [],
  );

  /** Also what closes late, as after a tick, closes what it stood in, not the next. */
  const close = () => {
    if (reactiveTappedCalendarDetails().key === details.key) setClosedKey(details.key);
  };
  useHandleEscapeKey(close, isOpen);
  // By keyboard, all items of a month would lie between the pressed one and the sheet.
  const content = useRef<ComponentRef<typeof View>>(null);
  const openKey = isOpen ? details.key : undefined;
  useEffect(() => (openKey && content.current ? moveFocus(content.current) : undefined), [openKey]);
  if (!shown) return null;
  const backgroundColor =
    shown.display === 'item' && shown.items?.[0]
      ? getCalendarItemColors(shown.items[0] as CalendarItem).backgroundColor
      : palette.white;
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.card, { bottom, width: window.width - 2 * spacing.s, backgroundColor }, slide]}
    >
      <View ref={content} role="dialog" aria-label="Details" tabIndex={-1}>
        <Content details={shown} onClose={close} />
      </View>
    </Animated.View>
  );
}

function Content({ details, onClose }: { details: Details; onClose: () => void }) {
  const { display, items = [], user, startDate, key } = details;
  const [first] = items;
  if (display === 'item') {
    if (!first || items.length > 1) return null;
    const item = first as CalendarItem;
    return <ItemDisplay key={key} item={item} colors={getCalendarItemColors(item)} onClose={onClose} />;
  }
  if (!first) return null;
  if (display === 'meal-plan')
    return <MealPlanDisplay meals={items as readonly MealEntry[]} startDate={startDate} onClose={onClose} />;
  return user ? (
    <TasksDisplay
      user={user}
      tasks={items as readonly TranslatedCalendarTask[]}
      startDate={startDate}
      onClose={onClose}
    />
  ) : null;
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: spacing.s,
    zIndex: 200,
    overflow: 'hidden',
    borderRadius: borderRadii.calendarScheduleItem,
    boxShadow: `0px 0px 4px ${colorWithOpacity({ color: 'primary', opacity: 0.15 })}`,
  },
});
