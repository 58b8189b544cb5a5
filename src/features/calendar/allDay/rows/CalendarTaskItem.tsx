import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { Box } from '@/design/primitives/Box';
import { TaskStatusIndicator } from '../../details/completion/TaskStatusIndicator';
import { CalendarItemIcon } from '../../details/pieces/CalendarItemIcon';
import { getCalendarItemColors } from '../../items/calendarItem';
import { IconContainer } from '../IconContainer';
import { ItemRow } from './ItemRow';

export const CalendarTaskItem = ({ task, viewDate }: { task: TranslatedCalendarTask; viewDate: Date }) => (
  <ItemRow item={task} viewDate={viewDate}>
    <Box marginRight="xs">
      <TaskStatusIndicator
        size={18}
        taskStatus={task.status}
        backgroundColor={getCalendarItemColors(task).backgroundColor}
      />
    </Box>
    <IconContainer>
      <CalendarItemIcon emoji={task.emoji} folderName={task.discussion?.name} />
    </IconContainer>
  </ItemRow>
);
