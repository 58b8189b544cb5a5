import { StyleSheet } from 'react-native';
import { getISODateTimeFromMinutes } from '@/core/dates/clockTimes';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { FreePlaces } from '../../dayGrid/FreePlaces';
import {
  hours,
  TIMEILNE_CALENDAR_VIEW_WIDTH,
  TIMELINE_CALENDAR_ITEM_MIN_WIDTH,
  TIMELINE_MINUTE_WIDTH,
} from '../../dayGrid/gridSizes';
import type { TimelineBand } from './timelineLayout';

const SHADE = colorWithOpacity({ color: 'whiteDark', opacity: 0.8 });

interface GridProps {
  viewDate: Date;
  bands: readonly TimelineBand[];
}

/** The hours of each person as lines. A tap between them adds an event there. */
export function Grid({ viewDate, bands }: GridProps) {
  const { addEvent } = useAddCalendarItem();
  const add = ({ x, y }: { x: number; y: number }) => {
    const band = bands.find(({ y: top, height }) => top <= y && y <= top + height);
    const date = getISODateTimeFromMinutes(viewDate, x / TIMELINE_MINUTE_WIDTH);
    addEvent({ date, userIds: band && [band.user.id], allDay: false, from: 'calendar' });
  };
  return (
    <FreePlaces style={styles.grid} onTap={add}>
      {bands.map(({ user, height }, index) => (
        <Box
          key={user.id}
          height={height}
          style={[styles.untouchable, index % 2 === 0 && { backgroundColor: SHADE }]}
        />
      ))}
      {hours.map((hour) => (
        <Box
          key={hour}
          position="absolute"
          top={0}
          bottom={0}
          left={4 * hour * TIMELINE_CALENDAR_ITEM_MIN_WIDTH}
          width={1}
          backgroundColor="whiteDarkest"
          style={styles.untouchable}
        />
      ))}
    </FreePlaces>
  );
}

const styles = StyleSheet.create({
  grid: { width: TIMEILNE_CALENDAR_VIEW_WIDTH },
  untouchable: { pointerEvents: 'none' },
});
