import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import {
  calculateTextColorFromBaseHexColor,
  colorWithOpacity,
  hexColorFromThemeColor,
  textColorProp,
} from '@/design/theme/colorMaths';
import type { ColorName } from '@/design/theme/styleInputs';

interface AttendeeStatusPillProps {
  label: string;
  count: number;
  backgroundColor: ColorName;
  unread: boolean;
}

export const AttendeeStatusPill = ({ label, count, backgroundColor, unread }: AttendeeStatusPillProps) => (
  <Box>
    <Box
      variant="basicRow"
      columnGap="xxs"
      padding="xxs"
      paddingRight="s"
      borderRadius="pillText"
      backgroundColor={backgroundColor}
    >
      <Shape variant="circle" size={18} backgroundColor={colorWithOpacity({ color: 'white', opacity: 0.5 })}>
        <Text variant="metadata-s">{count}</Text>
      </Shape>
      <Text
        variant="metadata-m"
        {...textColorProp(calculateTextColorFromBaseHexColor(hexColorFromThemeColor(backgroundColor)))}
      >
        {label}
      </Text>
    </Box>
    {unread && (
      <Box position="absolute" top={-4} right={-4}>
        <Shape variant="circle" size={12} borderWidth={2} borderColor="white" backgroundColor="blue" />
      </Box>
    )}
  </Box>
);
