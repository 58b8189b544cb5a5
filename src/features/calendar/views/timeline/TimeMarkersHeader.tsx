import Svg, { Path } from 'react-native-svg';
import { Box } from '@/design/primitives/Box';
import { hexColorFromThemeColor } from '@/design/theme/colorMaths';
import { spacing } from '@/design/theme/tokens';
import {
  hours,
  quarterHours,
  TIMEILNE_CALENDAR_VIEW_WIDTH,
  TIMELINE_CALENDAR_ITEM_MIN_WIDTH,
} from '../../dayGrid/gridSizes';
import { HourLabel } from '../../dayGrid/HourLabel';

export const TIME_HEADER_HEIGHT = 60;
const TICK_HEIGHT = 12;
const ticks = quarterHours.map(
  (quarter) => `M${quarter * TIMELINE_CALENDAR_ITEM_MIN_WIDTH} 0v${TICK_HEIGHT}`,
);
const ruler = `${ticks.join('')}M0 ${spacing.s}h${TIMEILNE_CALENDAR_VIEW_WIDTH}`;

/** The hours above the bands. */
export const TimeMarkersHeader = () => (
  <Box height={TIME_HEADER_HEIGHT} justifyContent="flex-end" backgroundColor="white">
    <Box flexDirection="row" paddingBottom="xxs">
      {hours.map((hour) => (
        <Box key={hour} width={4 * TIMELINE_CALENDAR_ITEM_MIN_WIDTH} alignItems="flex-start">
          <HourLabel variant="horizontal" hour={hour} />
        </Box>
      ))}
    </Box>
    <Svg width={TIMEILNE_CALENDAR_VIEW_WIDTH} height={TICK_HEIGHT} aria-hidden>
      <Path d={ruler} stroke={hexColorFromThemeColor('whiteDarkest')} />
    </Svg>
  </Box>
);
