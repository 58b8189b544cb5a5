import { addMonths } from 'date-fns';
import { getTruncatedMonthName, getYearDisplay } from '@/core/dates/calendarLabels';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface HeaderProps {
  /** Any day of the month that is shown. */
  selectedDay: Date;
  alwaysShowYear: boolean;
  onPressPrevious: () => void;
  onPressNext: () => void;
}

export function Header({ selectedDay, alwaysShowYear, onPressPrevious, onPressNext }: HeaderProps) {
  const year = getYearDisplay(selectedDay, !alwaysShowYear);
  return (
    <Box variant="basicRow" alignItems="flex-start" justifyContent="space-between">
      <Button accessibilityLabel="Previous month" paddingBottom="s" hitSlop={12} onPress={onPressPrevious}>
        <Box variant="basicRow" columnGap="xxs">
          <Icon name="ChevronLeft" size={11} />
          <Label>{getTruncatedMonthName(addMonths(selectedDay, -1))}</Label>
        </Box>
      </Button>
      <Label role="heading">{`${getTruncatedMonthName(selectedDay)} ${year}`.trim()}</Label>
      <Button accessibilityLabel="Next month" paddingBottom="s" hitSlop={12} onPress={onPressNext}>
        <Box variant="basicRow" columnGap="xxs">
          <Label>{getTruncatedMonthName(addMonths(selectedDay, 1))}</Label>
          <Icon name="ChevronRight" size={11} />
        </Box>
      </Button>
    </Box>
  );
}

const Label = ({ role, children }: { role?: 'heading'; children: string }) => (
  <Text role={role} variant="subtext" fontWeight="medium">
    {children}
  </Text>
);
