import { Text } from '@/design/primitives/Text';
import { plainCut } from '@/platform/texts/plainCut';

interface TileNameProps {
  name: string | null;
  color: string;
  compact: boolean;
  isComplete?: boolean;
}

export const TileName = ({ name, color, compact, isComplete = false }: TileNameProps) => (
  <Text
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
