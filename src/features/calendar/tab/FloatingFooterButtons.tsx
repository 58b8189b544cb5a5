import { useReactiveVar } from '@apollo/client/react';
import { addDays } from 'date-fns';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { cycleCalendarViewDateRange } from '@/core/dates/calendarViews';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { reactiveCalendarItemBottomSheetHeight } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { Icon } from '@/design/icons/Icon';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { FLOATING_FOOTER_HEIGHT } from '../footerSizes';
import { moveCalendarTo } from '../moveCalendar';
import { toggleDatePicker } from '../toggleDatePicker';
import { FloatingFooterButton } from './FloatingFooterButton';
import { getPrevNextButtonLabelsByCalendarView } from './footerLabels';
import { useVisibleRange } from './useVisibleRange';

/** Narrower windows, as on a phone zoomed in, have room for the arrows alone. */
const LEAST_WIDTH_FOR_LABELS = 312;

/** Steps through the days, weeks or months, over the bottom edge of every view. */
export function FloatingFooterButtons() {
  const isLow = useIsLowWindow();
  const hasLabels = useWindowDimensions().width >= LEAST_WIDTH_FOR_LABELS;
  const { calendarView } = useReactiveSettings('calendar');
  const { startDate, endDate } = useVisibleRange();
  const today = startOfLocalDay(useToday());
  const { prev, next } = getPrevNextButtonLabelsByCalendarView({ calendarView, startDate, endDate });
  const isTodayShown = startDate <= today && today < addDays(endDate, 1);
  const step = (variant: 'previous' | 'next') => () =>
    moveCalendarTo(cycleCalendarViewDateRange({ variant, calendarView, startDate, endDate }));

  const isCovered = useReactiveVar(reactiveCalendarItemBottomSheetHeight) > 0;
  useBottomEdge(isCovered ? 0 : FLOATING_FOOTER_HEIGHT);

  return (
    <Box position="absolute" bottom={0} width="100%" pointerEvents="box-none">
      {!isLow && <FloatingFooterButtonsGradientBackground />}
      <SurfaceAwareContainer
        paddingVertical="s"
        pointerEvents="box-none"
        {...(!hasLabels && { paddingHorizontal: 'xs' })}
      >
        <Box variant="basicRow" justifyContent="space-between" pointerEvents="box-none">
          <FloatingFooterButton
            accessibilityLabel={`Previous: ${prev}`}
            label={hasLabels ? prev : undefined}
            onPress={step('previous')}
          >
            <Icon name="ChevronLeft" width={9} height={14} color="white" />
          </FloatingFooterButton>
          <Box variant="basicRow" columnGap="xs">
            <FloatingFooterButton
              accessibilityLabel="Back to today"
              disabled={isTodayShown}
              onPress={() => moveCalendarTo(new Date())}
            >
              <Icon name="ArrowUndoUpsideDown" size={20} color={isTodayShown ? 'greyDark' : 'white'} />
            </FloatingFooterButton>
            <FloatingFooterButton accessibilityLabel="Choose a day" onPress={toggleDatePicker}>
              <Icon name="Calendar" size={20} color="white" />
            </FloatingFooterButton>
          </Box>
          <FloatingFooterButton
            accessibilityLabel={`Next: ${next}`}
            label={hasLabels ? next : undefined}
            isLabelFirst
            onPress={step('next')}
          >
            <Icon name="ChevronRight" width={9} height={14} color="white" />
          </FloatingFooterButton>
        </Box>
      </SurfaceAwareContainer>
    </Box>
  );
}

const FADE = [
  colorWithOpacity({ color: 'white', opacity: 0.5 }),
  colorWithOpacity({ color: 'whiteDarker', opacity: 0.8 }),
  colorWithOpacity({ color: 'whiteDarker', opacity: 1 }),
] as const;

/** What scrolls beneath the buttons fades out. */
const FloatingFooterButtonsGradientBackground = () => <LinearGradient colors={FADE} style={styles.fade} />;

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: FLOATING_FOOTER_HEIGHT,
    pointerEvents: 'none',
  },
});
