import { Text } from '@/shared/components/primitives/Text';

/** A line under the rows of a list that tells how to reorder them. */
export const ListHint = ({ children }: { children: string }) => (
  <Text variant="metadata-s" color="greyDarkest" textAlign="center" marginTop="l">
    {children}
  </Text>
);
