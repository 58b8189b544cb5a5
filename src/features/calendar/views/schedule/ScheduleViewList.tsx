import { Fragment, type ReactNode } from 'react';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { Box } from '@/design/primitives/Box';
import type { CalendarEvent } from '../../items/calendarItem';
import { CalendarScheduleItem } from './CalendarScheduleItem';
import { findNowPosition, sortScheduleRows } from './scheduleRows';
import { TimeDivider } from './TimeDivider';

interface ScheduleViewListProps {
  viewDate: Date;
  events: readonly CalendarEvent[];
  tasks: readonly TranslatedCalendarTask[];
  /** Without the people of each item. */
  condensed?: boolean;
  /** Instead of rows, when there are none. */
  empty?: ReactNode;
}

/** What has a time on a day, in order, with a line between what has begun and what is still to come. */
export function ScheduleViewList({
  viewDate,
  events,
  tasks,
  condensed = false,
  empty,
}: ScheduleViewListProps) {
  const rows = sortScheduleRows([...events, ...tasks]);
  const now = findNowPosition(rows, viewDate);
  return (
    <Box rowGap="xxs">
      {rows.length === 0 ? empty : null}
      {rows.map((item, index) => (
        <Fragment key={item.key}>
          {now === index ? <TimeDivider /> : null}
          <CalendarScheduleItem item={item} viewDate={viewDate} condensed={condensed} />
        </Fragment>
      ))}
      {rows.length > 0 && now === rows.length ? <TimeDivider /> : null}
    </Box>
  );
}
