import { Text } from '@/design/primitives/Text';

/** A line under the rows of a list that tells how to reorder them. */
export const ListHint = ({ text }: { text: string }) => (
  <Text variant="metadata-s" color="greyDarkest" textAlign="center" marginTop="l">
    {text}
  </Text>
);
