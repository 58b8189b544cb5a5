import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';

/** How many items a section holds. */
export const CountBadge = ({ count }: { count: number }) => (
  <Shape variant="circle" size={20} width="auto" minWidth={20} backgroundColor="primary">
    <Text variant="metadata-s" fontWeight="medium" color="white" marginHorizontal="xxs">
      {count}
    </Text>
  </Shape>
);
