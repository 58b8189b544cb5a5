import { getTaskStartAndEndTime, type TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { getCalendarItemColors } from '../../items/calendarItem';
import { CheckButton } from '../completion/CheckButton';
import { CalendarItemIcon } from '../pieces/CalendarItemIcon';
import { TimeDisplay } from '../pieces/TimeDisplay';
import { getTypeSpecificProps } from '../pieces/typeSpecificProps';
import { useCalendarDetails } from '../useCalendarDetails';

interface TaskItemProps {
  item: TranslatedCalendarTask;
  /** The day of the list. */
  date: Date;
  onPress: (() => void) | undefined;
}

export function TaskItem({ item, date, onPress }: TaskItemProps) {
  const { details, setCalendarDetails, resetCalendarDetails } = useCalendarDetails();
  const { discussion, source, instanceStart, nameTextDecoration } = getTypeSpecificProps(item, date);
  const colors = getCalendarItemColors(item);
  const { start, end } = getTaskStartAndEndTime(item);
  /** An occurrence that is done is no longer one of its series. */
  const handleComplete = async (isSaved: Promise<boolean>) => {
    if (!item.isRecurring || !(await isSaved)) return;
    const items = details.items?.filter(({ id }) => id !== item.id) ?? [];
    if (items.length > 0) setCalendarDetails({ ...details, items });
    else resetCalendarDetails();
  };
  return (
    <Button
      variant="unstyled"
      isContainer
      disabled={!onPress}
      disabledOpacity={1}
      borderRadius="calendarScheduleItem"
      style={{ backgroundColor: colors.backgroundColor }}
      onPress={onPress}
    >
      <Box variant="basicRow" padding="s" columnGap="s" alignSelf="stretch">
        <CheckButton
          taskId={item.id}
          colors={colors}
          instanceStart={instanceStart}
          onComplete={handleComplete}
        />
        <Box flex={1}>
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
              hexColor={colors.textColor}
              textDecorationLine={nameTextDecoration}
            >
              {item.name}
            </Text>
          </Box>
          <TimeDisplay
            allDay={item.isAllDay}
            isTask
            startDate={start}
            endDate={end}
            rruleString={item.rrule}
            hexColor={colors.textColor}
          />
        </Box>
      </Box>
    </Button>
  );
}
