import { StyleSheet } from 'react-native';
import { Text, type TextProps } from '@/design/primitives/Text';
import { plainCut } from '@/platform/texts/plainCut';

interface TileNameProps extends Pick<TextProps, 'maxFontSizeMultiplier'> {
  name: string | null;
  color: string;
  compact: boolean;
  isComplete?: boolean;
}

export const TileName = ({ name, color, compact, isComplete = false, ...props }: TileNameProps) => (
  <Text
    {...props}
    variant="microtext"
    fontWeight="medium"
    hexColor={color}
    numberOfLines={1}
    ellipsizeMode={compact ? 'clip' : 'tail'}
    style={[styles.name, isComplete && styles.complete, compact && plainCut]}
  >
    {name}
  </Text>
);

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  complete: { textDecorationLine: 'line-through' },
});
