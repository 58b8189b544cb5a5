import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { getCalendarItemHeightFromSectionHeight } from '../items/calendarItem';

interface MoreButtonProps {
  label: string;
  sectionHeight: number;
  opacity?: number;
  accessibilityLabel?: string;
  onPress: () => void;
}

export const MoreButton = ({
  label,
  sectionHeight,
  opacity = 1,
  accessibilityLabel = label,
  onPress,
}: MoreButtonProps) => (
  <TouchableRow
    disableFeedback
    accessibilityLabel={accessibilityLabel}
    height={getCalendarItemHeightFromSectionHeight(sectionHeight)}
    backgroundColor="white"
    opacity={opacity}
    onPress={onPress}
  >
    <Box flex={1} paddingHorizontal="xxxs">
      <Text
        variant="microtext"
        fontWeight="medium"
        color="ctaPrimaryText"
        textAlign="center"
        numberOfLines={1}
      >
        {label}
      </Text>
    </Box>
  </TouchableRow>
);
