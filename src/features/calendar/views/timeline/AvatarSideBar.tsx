import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import type { CalendarPerson } from '@/core/state/reactiveVariables';
import { Box } from '@/design/primitives/Box';
import { TaskProgressAvatar } from '../sideBySideDay/TaskProgressAvatar';
import type { TimelineBand } from './timelineLayout';

interface AvatarSideBarProps {
  viewDate: Date;
  bands: readonly TimelineBand<CalendarPerson>[];
  tasksByUser: Record<string, TranslatedCalendarTask[]>;
}

/** Who each band belongs to. */
export const AvatarSideBar = ({ viewDate, bands, tasksByUser }: AvatarSideBarProps) =>
  bands.map(({ user, height }) => (
    <Box
      key={user.id}
      height={height}
      alignItems="center"
      paddingTop="xs"
      borderBottomWidth={1}
      borderBottomColor="whiteDarker"
    >
      <TaskProgressAvatar variant="vertical" viewDate={viewDate} user={user} data={tasksByUser[user.id]} />
    </Box>
  ));
