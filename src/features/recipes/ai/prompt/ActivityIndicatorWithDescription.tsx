import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const ActivityIndicatorWithDescription = ({ description }: { description: string }) => (
  <Box alignItems="center" marginTop="xxl" rowGap="s">
    <ActivityIndicator size="large" noFill />
    <Text textAlign="center">{description}</Text>
  </Box>
);
