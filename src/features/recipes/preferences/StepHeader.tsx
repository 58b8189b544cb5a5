import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const StepHeader = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <Box paddingVertical="l" rowGap="xs">
    <Text role="heading" variant="display-xxl" fontWeight="bold" lineHeight={38}>
      {title}
    </Text>
    <Text color="softGrey">{subtitle}</Text>
  </Box>
);
