import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { type CalendarItem, getCalendarItemStartAndEndTime, isCalendarTask } from '../../items/calendarItem';
import { CalendarItemIcon } from './CalendarItemIcon';
import { TimeDisplay } from './TimeDisplay';
import { getTypeSpecificProps } from './typeSpecificProps';

/** What an item is called and when it is. */
export function ItemTitle({ item, textColor }: { item: CalendarItem; textColor: string }) {
  const { start, end } = getCalendarItemStartAndEndTime(item);
  const { discussion, source, nameTextDecoration } = getTypeSpecificProps(item, start);
  const isTask = isCalendarTask(item);
  return (
    <Box flexGrow={1} flexShrink={1}>
      <Box variant="basicRow" columnGap="xxs">
        <CalendarItemIcon
          source={source}
          emoji={item.emoji || discussion.emoji}
          folderName={discussion.name}
          iconSize={15}
          textVariant="default"
        />
        <Text
          flexShrink={1}
          fontWeight="bold"
          numberOfLines={1}
          hexColor={textColor}
          textDecorationLine={nameTextDecoration}
        >
          {item.name}
        </Text>
      </Box>
      <TimeDisplay
        allDay={isTask ? item.isAllDay : item.timeRange.allDay}
        isTask={isTask}
        startDate={start}
        endDate={end}
        rruleString={item.rrule}
        hexColor={textColor}
      />
    </Box>
  );
}
