import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface DayViewHeaderProps {
  viewDate: Date;
  onPressPrev: () => void;
  onPressNext: () => void;
  onPressClose: () => void;
}

export const DayViewHeader = ({ viewDate, onPressPrev, onPressNext, onPressClose }: DayViewHeaderProps) => (
  <SurfaceAwareContainer
    variant="basicRow"
    columnGap="m"
    paddingBottom="xs"
    borderBottomWidth={1}
    borderBottomColor="greyLightest"
  >
    <Box variant="basicRow" flex={1} columnGap="s">
      <Button accessibilityLabel="Previous day" hitSlop={30} padding="xs" onPress={onPressPrev}>
        <Icon name="ChevronLeft" size={12} />
      </Button>
      <Text role="heading" variant="display-s">
        {format(viewDate, dateDisplayFormat.abbreviatedDayMonthYear)}
      </Text>
      <Button accessibilityLabel="Next day" hitSlop={30} padding="xs" onPress={onPressNext}>
        <Icon name="ChevronRight" size={12} />
      </Button>
    </Box>
    <TextButton label="Close" hitSlop={12} onPress={onPressClose} />
  </SurfaceAwareContainer>
);
