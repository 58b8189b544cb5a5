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
    style={compact && plainCut}
    flexShrink={1}
    textDecorationLine={isComplete ? 'line-through' : 'none'}
  >
    {name}
  </Text>
);
