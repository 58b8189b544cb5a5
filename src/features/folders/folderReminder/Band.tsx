import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

/** Says what the field below it is for, and what it holds. */
export const Band = ({ text, value }: { text: string; value?: string }) => (
  <Box
    variant="basicRow"
    justifyContent="space-between"
    columnGap="s"
    padding="s"
    backgroundColor="whiteDarkest"
  >
    <Text variant="metadata-m" flexShrink={1}>
      {text}
    </Text>
    {value && (
      <Text variant="metadata-m" fontWeight="medium" flexShrink={0}>
        {value}
      </Text>
    )}
  </Box>
);
