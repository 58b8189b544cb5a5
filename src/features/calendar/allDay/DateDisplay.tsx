import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { toggleDatePicker } from '../toggleDatePicker';

/** The day that is shown; pressed, it opens or closes the month picker of the header. */
export function DateDisplay({ viewDate }: { viewDate: Date }) {
  const isLow = useIsLowWindow();
  return (
    <Button
      accessibilityLabel={`${format(viewDate, dateDisplayFormat.fullDayAndMonth)}, change`}
      alignSelf="flex-start"
      marginLeft={useSurfaceAwareGutters()}
      borderRadius="tagChip"
      onPress={toggleDatePicker}
    >
      <Box flexDirection={isLow ? 'row' : 'column'}>
        <Box
          justifyContent="center"
          backgroundColor="ctaPrimaryButton"
          paddingVertical="xxs"
          paddingHorizontal="s"
        >
          <Text variant="microtext" fontWeight="medium" color="white" textAlign="center">
            {format(viewDate, dateDisplayFormat.abbreviatedDayOfTheWeek)}
          </Text>
        </Box>
        <Box backgroundColor="whiteDarkest" alignItems="center" paddingBottom="xxs" paddingHorizontal="s">
          <Text variant="headline-m" fontWeight="bold" marginTop="xxs">
            {format(viewDate, dateDisplayFormat.dayNumber)}
          </Text>
          {!isLow && (
            <Text variant="submicrotext" fontWeight="medium" color="ctaPrimaryText">
              Change
            </Text>
          )}
        </Box>
      </Box>
    </Button>
  );
}
