import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export function ListHeader() {
  const gutter = useSurfaceAwareGutters();
  return (
    <Box paddingHorizontal={gutter} paddingBottom="l">
      <Text role="heading" variant="headline-s" fontWeight="bold">
        Customize your navigation
      </Text>
      <Text variant="subtext" fontWeight="medium">
        The first item in this list (starting from left) what you want to see every time you open Tarvo.
      </Text>
    </Box>
  );
}
