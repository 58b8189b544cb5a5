import { Text, type TextProps } from '@/design/primitives/Text';

/** Takes what is left of a row. */
export const RowName = ({ name, ...props }: TextProps & { name: string | null }) => (
  <Text variant="subtext" fontWeight="medium" numberOfLines={1} flex={1} marginHorizontal="xs" {...props}>
    {name}
  </Text>
);
