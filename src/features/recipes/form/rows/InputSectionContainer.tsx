import { Box, type BoxProps } from '@/design/primitives/Box';

/** One section of the recipe form. */
export const InputSectionContainer = (props: BoxProps) => (
  <Box marginHorizontal="m" marginVertical="xl" {...props} />
);
