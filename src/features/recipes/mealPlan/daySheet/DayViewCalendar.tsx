import BottomSheet from '@gorhom/bottom-sheet';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { addListener } from '@/core/state/eventBus';
import { useNextDay } from '@/core/state/useNextDay';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { useLingering } from '@/design/modals/useLingering';
import { useBottomSheetIOSReduceMotionOverride } from '@/design/sheets/useBottomSheetIOSReduceMotionOverride';
import { useBottomSheetStyles } from '@/design/sheets/useBottomSheetStyles';
import { dayNumber } from '@/features/calendar/pager/pageNumbers';
import { AnimatedHandleButton, HandleContext } from './AnimatedHandleButton';
import { CalendarView } from './CalendarView';

const [CLOSED, COLLAPSED, HALF] = [-1, 0, 1];
const CLOSING_MS = 400;

/** The family's day in a sheet over the plan, so that meals fit what else is on. */
export function DayViewCalendar() {
  const sheet = useRef<BottomSheet>(null);
  const isFocused = useIsFocused();
  const { bottom } = usePlatformInsets();
  const [snapPoints] = useState(() => [DASHBOARD_BOTTOM_TAB_BAR_HEIGHT + bottom, '50%', '90%']);
  const [height, setHeight] = useState(COLLAPSED);
  /** Where the sheet rests, or is on its way to. */
  const target = isFocused ? height : CLOSED;
  const [lastRest, setLastRest] = useState(COLLAPSED);
  const [page, setPage] = useState(() => dayNumber(new Date()));
  useNextDay((today, lastDay) => {
    if (page === dayNumber(startOfLocalDay(lastDay))) setPage(dayNumber(startOfLocalDay(today)));
  });
  const isOpen = target > COLLAPSED;
  // Collapsed, it holds nothing that keys could reach.
  const hasContent = useLingering(isOpen, CLOSING_MS);

  // Called back as it sets out, the sheet goes on: from where it rests it is sent again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each rest is what it waits for
  useEffect(() => {
    if (target === CLOSED) sheet.current?.close();
    else sheet.current?.snapToIndex(target);
  }, [target, lastRest]);

  const open = () => setHeight(HALF);
  const collapse = () => setHeight(COLLAPSED);
  const show = useEffectEvent((day: Date) => {
    if (!isFocused) return;
    setPage(dayNumber(day));
    open();
  });
  useEffect(() => addListener<Date>('viewMealPlanDate', (day) => show(day)), []);

  useHandleEscapeKey(collapse, isOpen);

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
        onAnimate={(_, to) => setHeight(Math.max(to, COLLAPSED))}
        onChange={setLastRest}
      >
        {hasContent && isFocused && (
          <CalendarView page={page} onPageChange={setPage} onPressClose={collapse} />
        )}
      </BottomSheet>
    </HandleContext>
  );
}
