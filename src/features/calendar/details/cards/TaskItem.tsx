import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { getCalendarItemColors } from '../../items/calendarItem';
import { CheckButton } from '../completion/CheckButton';
import { ItemTitle } from '../pieces/ItemTitle';
import { getTypeSpecificProps } from '../pieces/typeSpecificProps';
import { dropFromCalendarDetails } from '../useCalendarDetails';

interface TaskItemProps {
  item: TranslatedCalendarTask;
  /** The day of the list. */
  date: Date;
  onPress: (() => void) | undefined;
}

export function TaskItem({ item, date, onPress }: TaskItemProps) {
  const { instanceStart } = getTypeSpecificProps(item, date);
  const colors = getCalendarItemColors(item);
  /** An occurrence that is done is no longer one of its series. */
  const handleComplete = () => {
    if (item.isRecurring) dropFromCalendarDetails(item.key);
  };
  return (
    <Box
      variant="basicRow"
      paddingLeft="s"
      columnGap="s"
      borderRadius="calendarScheduleItem"
      style={{ backgroundColor: colors.backgroundColor }}
    >
      <CheckButton
        taskId={item.id}
        colors={colors}
        instanceStart={instanceStart}
        onComplete={handleComplete}
      />
      <Button flex={1} disabled={!onPress} disabledOpacity={1} onPress={onPress}>
        <Box alignSelf="stretch" paddingVertical="s" paddingRight="s">
          <ItemTitle item={item} textColor={colors.textColor} />
        </Box>
      </Button>
    </Box>
  );
}
