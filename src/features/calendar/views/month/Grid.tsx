import { addDays } from 'date-fns';
import { StyleSheet } from 'react-native';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { Box } from '@/design/primitives/Box';
import { palette } from '@/design/theme/palette';
import { FreePlaces } from '../../dayGrid/FreePlaces';
import { useAddLater } from '../../items/useAddLater';
import type { WeekBand } from './monthLayout';

const SEPARATORS = [1, 2, 3, 4, 5, 6] as const;

/** The day under a point of the page. */
export function dayAt(weeks: readonly WeekBand[], { x, y }: { x: number; y: number }): Date {
  const week = weeks.find(({ layout }) => layout.y <= y && y <= layout.y + layout.height);
  if (!week) return new Date();
  const column = Math.ceil((x / week.layout.width) * 7) - 1;
  return addDays(startOfLocalDay(week.key), Math.max(0, Math.min(column, 6)));
}

/** The lines between the days. A tap on a free place adds an event for the whole day. */
export function Grid({ weeks }: { weeks: readonly WeekBand[] }) {
  const { addLater, adding } = useAddLater();
  return (
    <FreePlaces
      style={styles.grid}
      onTap={(point) =>
        addLater('events', { date: dayAt(weeks, point).toISOString(), allDay: true, from: 'calendar' })
      }
    >
      {weeks.map(({ key, layout }) => (
        <Box
          key={key}
          height={layout.height}
          borderTopWidth={1}
          borderTopColor="whiteDarkest"
          style={styles.line}
        />
      ))}
      {SEPARATORS.map((column) => (
        <Box
          key={column}
          position="absolute"
          top={0}
          bottom={0}
          left={`${(column / 7) * 100}%`}
          width={1}
          backgroundColor="whiteDarkest"
          style={styles.line}
        />
      ))}
      {adding}
    </FreePlaces>
  );
}

const styles = StyleSheet.create({
  grid: { borderBottomWidth: 1, borderBottomColor: palette.whiteDarkest },
  line: { pointerEvents: 'none' },
});
