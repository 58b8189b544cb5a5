import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { daysOfTheWeek, getDayOfWeekIndexFromZeroSundayIndex } from '@/core/dates/calendarLabels';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const DaysOfTheWeekHeader = () => (
  <Box variant="basicRow" justifyContent="space-between" paddingVertical="s" aria-hidden>
    {daysOfTheWeek().map((letter, column) => (
      <Box key={getDayOfWeekIndexFromZeroSundayIndex(column)} width={CALENDAR_DAY_SIZE} alignItems="center">
        <Text variant="microtext" fontWeight="medium">
          {letter}
        </Text>
      </Box>
    ))}
  </Box>
);
