import { TIMELINE_CALENDAR_ITEM_MIN_WIDTH } from '../../dayGrid/gridSizes';
import { PlottedCalendarItemWrapper } from '../../dayGrid/tiles/PlottedCalendarItemWrapper';
import type { TimelineBand } from './timelineLayout';

interface TimelineHorizontalDataProps {
  viewDate: Date;
  bands: readonly TimelineBand[];
}

export const TimelineHorizontalData = ({ viewDate, bands }: TimelineHorizontalDataProps) =>
  bands.flatMap(({ user, y, data }) =>
    data.map(({ layout, ...plotted }) => (
      <PlottedCalendarItemWrapper
        key={`${user.id} ${plotted.item.key}`}
        {...plotted}
        layout={{ ...layout, y: y + layout.y }}
        nameSpans={[{ from: layout.x, to: layout.x + layout.width - TIMELINE_CALENDAR_ITEM_MIN_WIDTH }]}
        date={viewDate}
        calendarView="timeline"
        compact={false}
      />
    )),
  );
