import { Box } from '@/design/primitives/Box';
import type { PlottedItem } from '../../dayGrid/dayLayout';
import { Grid } from '../../dayGrid/Grid';
import { DayViewData } from '../../dayGrid/tiles/DayViewData';

interface DayProps {
  plottedData: readonly PlottedItem[];
  date: Date;
  gridContainerWidth: number;
  /** Whose day it is, where each person has a column. */
  userId?: string;
  touchDisabled?: boolean;
}

/** A day as one column among others. */
export const Day = ({ plottedData, date, gridContainerWidth, userId, touchDisabled }: DayProps) => (
  <Box width={gridContainerWidth} overflow="hidden" borderLeftWidth={1} borderLeftColor="whiteDarkest">
    <Grid viewDate={date} containerWidth={gridContainerWidth} userId={userId} touchDisabled={touchDisabled} />
    <DayViewData viewDate={date} data={plottedData} />
  </Box>
);
