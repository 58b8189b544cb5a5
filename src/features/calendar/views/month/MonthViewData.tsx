import { addDays } from 'date-fns';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { weekdayIndices } from '@/core/dates/weekdays';
import { Box } from '@/design/primitives/Box';
import { PlottedCalendarItemWrapper } from '../../dayGrid/tiles/PlottedCalendarItemWrapper';
import { DateHeader } from './DateHeader';
import type { MonthData } from './monthLanes';
import type { WeekBand } from './monthLayout';

interface MonthViewDataProps {
  viewDate: Date;
  data: MonthData;
  weeks: readonly WeekBand[];
  /** Bars elsewhere aren't drawn. */
  visible: { top: number; bottom: number };
}

export function MonthViewData({ viewDate, data, weeks, visible }: MonthViewDataProps) {
  return weeks.map(({ key, layout: band }) => (
    <Box key={key} position="absolute" top={band.y} width="100%">
      <Box flexDirection="row">
        {weekdayIndices.map((day) => (
          <DateHeader key={day} date={addDays(startOfLocalDay(key), day)} viewDate={viewDate} />
        ))}
      </Box>
      {data[key]?.flat().map(({ item, layout }) => {
        const top = band.y + layout.y;
        return top + layout.height < visible.top || top > visible.bottom ? null : (
          <PlottedCalendarItemWrapper
            key={`${item.key} ${layout.x} ${layout.y} ${layout.width}`}
            item={item}
            layout={layout}
            numOverlaps={0}
            date={viewDate}
            calendarView="month"
            compact
          />
        );
      })}
    </Box>
  ));
}
