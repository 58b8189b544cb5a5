import { isCalendarTask } from '../../items/calendarItem';
import type { PlottedItem } from '../dayLayout';
import { CalendarEventItem } from './CalendarEventItem';
import { CalendarTaskItem } from './CalendarTaskItem';
import { fitTexts } from './fitTexts';
import type { TileInputs } from './Tile';

type PlottedCalendarItemWrapperProps = PlottedItem & Omit<TileInputs, keyof PlottedItem>;

export function PlottedCalendarItemWrapper({ item, freeParts, ...inputs }: PlottedCalendarItemWrapperProps) {
  const tile = freeParts ? { ...inputs, ...fitTexts(freeParts) } : inputs;
  return isCalendarTask(item) ? (
    <CalendarTaskItem task={item} {...tile} />
  ) : (
    <CalendarEventItem event={item} {...tile} />
  );
}
