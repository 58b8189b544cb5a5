import { isCalendarTask } from '../../items/calendarItem';
import type { PlottedItem } from '../dayLayout';
import { CalendarEventItem } from './CalendarEventItem';
import { CalendarTaskItem } from './CalendarTaskItem';
import { fitTexts } from './fitTexts';
import { showsOnlyName, type TileInputs } from './Tile';

type PlottedCalendarItemWrapperProps = PlottedItem & Omit<TileInputs, keyof PlottedItem>;

export function PlottedCalendarItemWrapper({ item, freeParts, ...tile }: PlottedCalendarItemWrapperProps) {
  if (isCalendarTask(item)) return <CalendarTaskItem task={item} {...tile} />;
  const texts = freeParts && fitTexts(freeParts, showsOnlyName(tile));
  return <CalendarEventItem event={item} {...tile} {...texts} />;
}
