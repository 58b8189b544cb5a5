import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface RecipeFactProps {
  icon: GlyphName;
  text: string | null | undefined;
}

/** One detail of a recipe on its card; nothing when it is unknown. */
export function RecipeFact({ icon, text }: RecipeFactProps) {
  if (!text) return null;
  return (
    <Box variant="basicRow" columnGap="xxs" flexShrink={1}>
      <Icon name={icon} size={12} />
      <Text variant="metadata-xs" numberOfLines={1} flexShrink={1}>
        {text}
      </Text>
    </Box>
  );
}
