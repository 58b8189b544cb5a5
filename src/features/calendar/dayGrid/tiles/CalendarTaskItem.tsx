import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { Box } from '@/design/primitives/Box';
import type { TextVariant } from '@/design/theme/variants';
import { TaskStatusIndicator } from '../../details/completion/TaskStatusIndicator';
import { CalendarItemIcon } from '../../details/pieces/CalendarItemIcon';
import { getCalendarItemColors } from '../../items/calendarItem';
import { showsOnlyName, Tile, type TileInputs } from './Tile';
import { TileName } from './TileName';

interface CalendarTaskItemProps extends TileInputs {
  task: TranslatedCalendarTask;
}

export function CalendarTaskItem({ task, ...tile }: CalendarTaskItemProps) {
  const { backgroundColor, secondaryTextColor } = getCalendarItemColors(task);
  const status = <TaskStatusIndicator taskStatus={task.status} backgroundColor={backgroundColor} />;
  const icon = (textVariant: TextVariant) => (
    <CalendarItemIcon emoji={task.emoji} folderName={task.discussion?.name} textVariant={textVariant} />
  );
  const name = (
    <TileName
      name={task.name}
      color={secondaryTextColor}
      compact={showsOnlyName(tile)}
      isComplete={task.isComplete}
    />
  );
  return (
    <Tile item={task} {...tile}>
      {tile.calendarView === 'timeline' ? (
        <Box flex={1} alignItems="center" justifyContent="center" rowGap="xs">
          {icon('subtext')}
          {status}
        </Box>
      ) : showsOnlyName(tile) ? (
        name
      ) : (
        <Box variant="basicRow" columnGap="xs">
          {status}
          <Box variant="basicRow" flexShrink={1} columnGap="xxxs">
            {icon('microtext')}
            {name}
          </Box>
        </Box>
      )}
    </Tile>
  );
}
