import { Text } from '@/design/primitives/Text';
import type { ColorName } from '@/design/theme/styleInputs';

export const SectionItem = ({ text, color = 'softBlack' }: { text: string; color?: ColorName }) => (
  <Text role="heading" variant="display-s" fontWeight="medium" color={color} marginBottom="m">
    {text}
  </Text>
);
