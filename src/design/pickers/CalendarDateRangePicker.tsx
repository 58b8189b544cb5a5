import { useIsFocused } from '@react-navigation/native';
import { isSameMonth } from 'date-fns';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FontScale } from '@/core/config/constants';
import { days as weekdayLabels } from '@/core/dates/weekdays';
import { addListener, emitEvent } from '@/core/state/eventBus';
import { useReactiveSettings } from '@/core/state/settings';
import { holdsDays } from '@/platform/focus/arrows';
import { textScale } from '@/platform/texts/textScale';
import { TABLET_MAX_WIDTH } from '../layout/SurfaceAwareContainer';
import { useMeasuredView } from '../layout/useMeasuredView';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { FlatList } from '../scrolling/FlatList';
import { spacing } from '../theme/tokens';
import { textVariants } from '../theme/variants';
import { DAY_PRESS_EVENT } from './CalendarDayItem';
import { CalendarMonthItem } from './CalendarMonthItem';
import { type CalendarMonth, getCalendarMonths, getWeekColumn } from './calendarDays';

/** Where the month of the selection comes to rest below the top. */
const RESTING_PLACE = 90;

export interface CalendarDateRangePickerProps {
  /** "date" picks one day instead of a range. */
  variant?: string | undefined;
  selectedStartDate?: Date | undefined;
  selectedEndDate?: Date | undefined;
  /** The first day that can be picked; today when not given. */
  calendarStartDate?: Date | undefined;
  calendarEndDate?: Date | undefined;
  numberOfMonths?: number | undefined;
  markedDates?: readonly Date[] | undefined;
}

/** Shows the selection of its host, and tells it over the event bus which start or end to set. */
export function CalendarDateRangePicker({
  variant,
  selectedStartDate,
  selectedEndDate,
  calendarStartDate,
  calendarEndDate,
  numberOfMonths = 12,
  markedDates,
}: CalendarDateRangePickerProps) {
  const [today] = useState(() => new Date());
  const firstDay = calendarStartDate ?? today;
  const { weekStartsOn } = useReactiveSettings('calendar');
  const gutter = spacing[useSurfaceAwareGutters()];
  const insets = useSafeAreaInsets();
  const [MeasuredView, layout] = useMeasuredView();
  const [isListReady, setListReady] = useState(false);
  const list = useRef<FlatList<CalendarMonth>>(null);

  const size = layout ? Math.floor((layout.width - 2 * gutter) / 7) : 0;
  const headerHeight = size + 2 * spacing.s;
  const titleHeight = textVariants.subtext.lineHeight * textScale(FontScale.Point5) + 2 * spacing.s;
  const months = getCalendarMonths(firstDay, calendarEndDate, numberOfMonths);
  const heights = months.map(({ days }) => {
    const weeks = Math.ceil((getWeekColumn(days[0] as Date, weekStartsOn) + days.length) / 7);
    return titleHeight + weeks * size + (weeks - 1) * spacing.xxs;
  });
  const offsetOf = (index: number) => heights.slice(0, index).reduce((sum, height) => sum + height, 0);

  const handleDayPress = useEffectEvent((day: Date) => {
    impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
    if (variant !== 'date' && selectedStartDate && !selectedEndDate && day > selectedStartDate) {
      emitEvent('handleDateRangePickerEndDatePress', day);
      return;
    }
    emitEvent('handleDateRangePickerStartDatePress', day);
    if (selectedEndDate) emitEvent('handleDateRangePickerEndDatePress', undefined);
  });
  useEffect(() => addListener(DAY_PRESS_EVENT, (day) => handleDayPress(day)), []);

  const showSelection = useEffectEvent(() => {
    const index = months.findIndex(
      ({ key }) => selectedStartDate && isSameMonth(new Date(key), selectedStartDate),
    );
    const offset = offsetOf(index) - Math.max(0, RESTING_PLACE - headerHeight);
    if (index >= 0) list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: true });
  });
  const isFocused = useIsFocused();
  const height = layout?.height;
  const [firstTime, selectedTime] = [firstDay.getTime(), selectedStartDate?.getTime()];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new first day or selection scrolls again
  useEffect(() => {
    if (isFocused && isListReady) showSelection();
  }, [isFocused, isListReady, height, firstTime, selectedTime]);

  return (
    <MeasuredView width="100%" maxWidth={TABLET_MAX_WIDTH} alignSelf="center">
      {size > 0 ? (
        <Box flex={1} style={{ paddingLeft: gutter }}>
          <Box variant="basicRow" backgroundColor="white" paddingVertical="s" zIndex={1}>
            {weekdayLabels.map((_, column) => {
              const weekday = (column + weekStartsOn) % 7;
              return <WeekdayLabelItem key={weekday} size={size} label={weekdayLabels[weekday]} />;
            })}
          </Box>
          <FlatList
            {...holdsDays}
            ref={list}
            data={months}
            keyExtractor={({ key }) => key}
            getItemLayout={(_, index) => ({ length: heights[index] ?? 0, offset: offsetOf(index), index })}
            onLayout={() => setListReady(true)}
            initialNumToRender={3}
            windowSize={5}
            contentContainerStyle={{ paddingBottom: insets.bottom }}
            renderItem={({ item }) => (
              <CalendarMonthItem
                month={item.key}
                days={item.days}
                calendarItemSize={size}
                titleHeight={titleHeight}
                selectedStartDate={selectedStartDate}
                selectedEndDate={selectedEndDate}
                calendarStartDate={firstDay}
                calendarEndDate={calendarEndDate}
                markedDates={markedDates}
              />
            )}
          />
        </Box>
      ) : null}
    </MeasuredView>
  );
}

function WeekdayLabelItem({ size, label }: { size: number; label: string | undefined }) {
  return (
    <Box width={size} height={size} alignItems="center" justifyContent="center" paddingVertical="xxs">
      <Text variant="microtext" fontWeight="medium">
        {label}
      </Text>
    </Box>
  );
}
