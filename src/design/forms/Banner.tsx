import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';

export function Banner({ visible, text }: { visible: boolean; text: string }) {
  if (!visible) return null;
  return (
    <Box
      role="status"
      variant="basicRow"
      width="100%"
      justifyContent="center"
      paddingVertical="xs"
      marginBottom="m"
      backgroundColor="crispBlueLighter"
    >
      <Text variant="metadata-m">{text}</Text>
    </Box>
  );
}
