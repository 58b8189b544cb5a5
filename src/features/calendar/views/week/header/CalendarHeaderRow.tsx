import { useRoute } from '@react-navigation/native';
import { isSameDay } from 'date-fns';
import { StyleSheet } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { getEventStartAndEndTime } from '@/core/dates/eventRules';
import { formatStartAndEndTime } from '@/core/dates/intervals';
import { useReactiveSettings } from '@/core/state/settings';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import { TileName } from '../../../dayGrid/tiles/TileName';
import {
  type CalendarEvent,
  type CalendarItem,
  getRowColors,
  isCalendarTask,
  showCalendarItemSidebar,
} from '../../../items/calendarItem';
import { ItemButton } from '../../../items/ItemButton';
import { StayInSight } from '../../columns/StayInSight';

interface CalendarHeaderRowProps {
  item: CalendarItem;
  date: Date;
  left: number;
  /** How far its name may follow the columns. */
  reach: number;
  width: number;
  height: number;
}

/** Of what has times but takes a day or longer, the first day tells when it starts. */
function startTimeOf(event: CalendarEvent, date: Date): string {
  const { start, end } = getEventStartAndEndTime(event);
  if (event.timeRange.allDay || !isSameDay(start, date)) return '';
  return `, ${formatStartAndEndTime(start, end, true)}`;
}

/** An item of a whole day as one line in the header of a week. */
export function CalendarHeaderRow({ item, date, left, reach, width, height }: CalendarHeaderRowProps) {
  const { calendarView } = useReactiveSettings('calendar');
  const { externalChatId } = (useRoute().params ?? {}) as { externalChatId?: string };
  const isTask = isCalendarTask(item);
  const { backgroundColor, secondaryTextColor } = getRowColors(item);
  const isElsewhere = externalChatId && !isTask && item.createdFrom?.externalChatId !== externalChatId;
  const startTime = isTask ? '' : startTimeOf(item, date);
  const line = (text: string) => (
    <TileName
      compact
      name={text}
      color={secondaryTextColor}
      isComplete={isTask && item.isComplete}
      maxFontSizeMultiplier={FontScale.Point3}
    />
  );
  return (
    <ItemButton
      item={item}
      date={date}
      backgroundColor={backgroundColor}
      showSidebar={isTask || showCalendarItemSidebar(calendarView, item)}
      style={[styles.row, { width, height, opacity: isElsewhere ? 0.5 : 1 }]}
    >
      {reach > 0 ? (
        <StayInSight left={left} reach={reach} aside={line(startTime)}>
          {line(item.name ?? '')}
        </StayInSight>
      ) : (
        line(`${item.name ?? ''}${startTime}`)
      )}
    </ItemButton>
  );
}

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    paddingLeft: spacing.xxs,
    borderWidth: 1,
    borderColor: palette.white,
  },
});
