import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import type { ItemBuckets } from '../items/dayBuckets';
import { generateDayViewData } from './dayLayout';
import { Grid } from './Grid';
import { DAY_VIEW_TIME_MARKER_WIDTH } from './gridSizes';
import { TimeMarkersHeader } from './TimeMarkersHeader';
import { DayViewData } from './tiles/DayViewData';

interface DayHoursProps extends ItemBuckets {
  viewDate: Date;
}

/** One day from midnight to midnight, as wide as the window. */
export function DayHours({ viewDate, events, tasks }: DayHoursProps) {
  const width = useWindowDimensions().width - DAY_VIEW_TIME_MARKER_WIDTH;
  return (
    <Box flexDirection="row" paddingTop="xs">
      <TimeMarkersHeader weatherForecastDate={viewDate} />
      <Box flex={1}>
        <Grid viewDate={viewDate} containerWidth={width} />
        <DayViewData viewDate={viewDate} data={generateDayViewData(viewDate, width, { events, tasks })} />
      </Box>
    </Box>
  );
}
