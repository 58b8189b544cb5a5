import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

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
