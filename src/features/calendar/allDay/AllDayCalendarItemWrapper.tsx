import { Box } from '@/design/primitives/Box';
import { CalendarWeatherItem } from '@/features/weather/CalendarWeatherItem';
import { DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT } from '../dayGrid/gridSizes';
import { CalendarEventItem } from './rows/CalendarEventItem';
import { CalendarMealPlanItem } from './rows/CalendarMealPlanItem';
import { CalendarSuggestionItem } from './rows/CalendarSuggestionItem';
import { CalendarTaskItem } from './rows/CalendarTaskItem';
import type { StripRow } from './stripRows';

interface RowProps {
  item: StripRow;
  viewDate: Date;
}

function Row({ item, viewDate }: RowProps) {
  if (!item) return null;
  switch (item.type) {
    case 'suggestion':
      return <CalendarSuggestionItem item={item} />;
    case 'weatherForecast':
      return <CalendarWeatherItem item={{}} viewDate={viewDate} />;
    case 'mealPlan':
      return <CalendarMealPlanItem mealPlan={item} viewDate={viewDate} />;
    case 'task':
    case 'in-memory-task':
      return <CalendarTaskItem task={item} viewDate={viewDate} />;
    default:
      return <CalendarEventItem event={item} viewDate={viewDate} />;
  }
}

/** A row of the all-day strip; an empty one stays empty. */
export const AllDayCalendarItemWrapper = (props: RowProps) => (
  <Box height={DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT} borderRadius="calendarEvent" overflow="hidden">
    <Row {...props} />
  </Box>
);
