import { Button } from '@/design/buttons/Button';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';

const veil = { backgroundColor: colorWithOpacity({ color: 'white', opacity: 0.15 }) };

interface ActionButtonProps extends BoxProps {
  label: string;
  onPress: () => void;
}

/** A pale button on the dark end of a series. */
export const ActionButton = ({ label, onPress, ...layout }: ActionButtonProps) => (
  <Box flexDirection="row" justifyContent="center" {...layout}>
    <Button
      variant="pill"
      borderWidth={0}
      marginHorizontal="none"
      marginVertical="none"
      paddingHorizontal="m"
      paddingVertical="s"
      style={veil}
      onPress={onPress}
    >
      <Text color="white">{label}</Text>
    </Button>
  </Box>
);
