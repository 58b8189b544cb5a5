import BottomSheet from '@gorhom/bottom-sheet';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { addListener } from '@/core/state/eventBus';
import { useToday } from '@/core/state/useToday';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useLingering } from '@/design/modals/useLingering';
import { useBottomSheetIOSReduceMotionOverride } from '@/design/sheets/useBottomSheetIOSReduceMotionOverride';
import { useBottomSheetStyles } from '@/design/sheets/useBottomSheetStyles';
import { onEscape } from '@/platform/keyboard/escape';
import { AnimatedHandleButton, HandleContext } from './AnimatedHandleButton';
import { CalendarView } from './CalendarView';
import { dayNumber } from './dayNumber';

const [COLLAPSED, HALF] = [0, 1];
const CLOSING_MS = 400;

/** The family's day in a sheet over the plan, so that meals fit what else is on. */
export function DayViewCalendar() {
  const sheet = useRef<BottomSheet>(null);
  const isFocused = useIsFocused();
  const { bottom } = usePlatformInsets();
  const [snapPoints] = useState(() => [DASHBOARD_BOTTOM_TAB_BAR_HEIGHT + bottom, '50%', '90%']);
  /** Where the sheet rests, or is on its way to. */
  const [target, setTarget] = useState(COLLAPSED);
  const today = dayNumber(startOfLocalDay(useToday()));
  const [lastToday, setLastToday] = useState(today);
  const [page, setPage] = useState(today);
  if (lastToday !== today) {
    setLastToday(today);
    if (page === lastToday) setPage(today);
  }
  const isOpen = target > COLLAPSED;
  // Collapsed, it holds nothing that keys could reach.
  const hasContent = useLingering(isOpen, CLOSING_MS);

  const open = () => sheet.current?.snapToIndex(HALF);
  const collapse = () => sheet.current?.snapToIndex(COLLAPSED);
  const show = useEffectEvent((day: Date) => {
    if (!isFocused) return;
    setPage(dayNumber(day));
    open();
  });
  useEffect(() => addListener<Date>('viewMealPlanDate', (day) => show(day)), []);

  const wasLeft = useRef(false);
  useEffect(() => {
    if (!isFocused) sheet.current?.forceClose();
    else if (wasLeft.current) sheet.current?.snapToIndex(COLLAPSED);
    wasLeft.current = !isFocused;
  }, [isFocused]);
  useEffect(
    () => (isOpen && isFocused ? onEscape(() => sheet.current?.snapToIndex(COLLAPSED)) : undefined),
    [isOpen, isFocused],
  );

  return (
    <HandleContext value={{ index: target, onPressOpen: open }}>
      <BottomSheet
        {...useBottomSheetIOSReduceMotionOverride()}
        ref={sheet}
        index={COLLAPSED}
        snapPoints={snapPoints}
        // A tap that comes soon isn't undone by an animation that only shows the sheet.
        animateOnMount={false}
        enableDynamicSizing={false}
        enablePanDownToClose={false}
        enableOverDrag
        // The hours scroll; the sheet follows its handle.
        enableContentPanningGesture={false}
        handleComponent={AnimatedHandleButton}
        style={useBottomSheetStyles({ showShadow: true })}
        accessible={false}
        onAnimate={(_, to) => setTarget(to)}
      >
        {hasContent && isFocused && (
          <CalendarView page={page} onPageChange={setPage} onPressClose={collapse} />
        )}
      </BottomSheet>
    </HandleContext>
  );
}
