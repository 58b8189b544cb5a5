import { Fragment, type ReactNode } from 'react';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { useMinute } from '@/core/state/useMinute';
import { Box } from '@/design/primitives/Box';
import type { CalendarEvent } from '../../items/calendarItem';
import { CalendarScheduleItem } from './CalendarScheduleItem';
import { findNowPosition, sortScheduleRows, startOf } from './scheduleRows';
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
  const now = useMinute();
  const nowPosition = findNowPosition(rows, viewDate, now);
  return (
    <Box rowGap="xxs">
      {rows.length === 0 ? empty : null}
      {rows.map((item, index) => (
        <Fragment key={item.key}>
          {nowPosition === index ? <TimeDivider /> : null}
          <CalendarScheduleItem
            item={item}
            viewDate={viewDate}
            hasBegun={startOf(item) <= now}
            condensed={condensed}
          />
        </Fragment>
      ))}
      {rows.length > 0 && nowPosition === rows.length ? <TimeDivider /> : null}
    </Box>
  );
}
