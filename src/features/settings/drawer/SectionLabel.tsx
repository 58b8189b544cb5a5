import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export function SectionLabel({ label }: { label: string }) {
  const gutter = useSurfaceAwareGutters();
  return (
    <Box backgroundColor="whiteDarker" paddingHorizontal={gutter} paddingVertical="s">
      <Text role="heading" fontWeight="bold">
        {label}
      </Text>
    </Box>
  );
}
