import { PlottedCalendarItemWrapper } from '../../dayGrid/tiles/PlottedCalendarItemWrapper';
import type { TimelineBand } from './timelineLayout';

/** So much of a name is to be seen where its event ends soon. */
const LEAST_NAME_WIDTH = 64;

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
        nameSpans={[{ from: layout.x, to: layout.x + layout.width - LEAST_NAME_WIDTH }]}
        date={viewDate}
        calendarView="timeline"
        compact={false}
      />
    )),
  );
