import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { days, weekdayIndices } from '@/core/dates/weekdays';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export function DaysOfTheWeekHeader() {
  const { weekStartsOn } = useReactiveSettings('calendar');
  return (
    <Box variant="basicRow" justifyContent="space-between" paddingVertical="s" aria-hidden>
      {weekdayIndices.map((column) => {
        const weekday = (column + weekStartsOn) % 7;
        return (
          <Box key={weekday} width={CALENDAR_DAY_SIZE} alignItems="center">
            <Text variant="microtext" fontWeight="medium">
              {days[weekday]}
            </Text>
          </Box>
        );
      })}
    </Box>
  );
}
