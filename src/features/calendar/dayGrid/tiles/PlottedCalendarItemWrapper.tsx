import { isCalendarTask } from '../../items/calendarItem';
import type { PlottedItem } from '../dayLayout';
import { CalendarEventItem } from './CalendarEventItem';
import { CalendarTaskItem } from './CalendarTaskItem';
import type { TileInputs } from './Tile';

type PlottedCalendarItemWrapperProps = PlottedItem & Omit<TileInputs, keyof PlottedItem>;

export const PlottedCalendarItemWrapper = ({ item, ...tile }: PlottedCalendarItemWrapperProps) =>
  isCalendarTask(item) ? (
    <CalendarTaskItem task={item} {...tile} />
  ) : (
    <CalendarEventItem event={item} {...tile} />
  );
