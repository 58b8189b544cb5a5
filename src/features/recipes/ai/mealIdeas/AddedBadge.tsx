import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';

/** Lies over the picture of a suggestion that is in the plan by now. */
export const AddedBadge = () => (
  <Box flex={1} alignItems="center" justifyContent="center">
    <Box
      variant="basicRow"
      height={36}
      columnGap="xxs"
      paddingHorizontal="m"
      borderRadius="pillButton"
      borderWidth={1}
      backgroundColor="softBlack"
      style={{ borderColor: colorWithOpacity({ color: 'white', opacity: 0.75 }) }}
    >
      <Icon name="CheckCircle" size={16} color="white" />
      <Text variant="button-s" fontWeight="medium" color="white">
        Added
      </Text>
    </Box>
  </Box>
);
