import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { borderRadii } from '@/design/theme/tokens';

const RECIPE_IMAGE_HEIGHT = 64;
const FADE = [0, 0.9].map((opacity) => colorWithOpacity({ color: 'softBlack', opacity })) as [string, string];

interface RecipeImageProps {
  backgroundColor: string;
  photoUrl: string;
  label: string;
}

export function RecipeImage({ backgroundColor, photoUrl, label }: RecipeImageProps) {
  return (
    <Box margin="xxs">
      <RecipeCollectionHeaderImage
        variant="small"
        background={backgroundColor}
        photoUrl={photoUrl}
        style={{ height: RECIPE_IMAGE_HEIGHT, borderRadius: borderRadii.badge }}
      />
      <LinearGradient colors={FADE} style={[StyleSheet.absoluteFill, { borderRadius: borderRadii.badge }]} />
      <Box position="absolute" left={0} right={0} bottom={0} paddingBottom="xxs" paddingHorizontal="xs">
        <Text variant="microtext" fontWeight="medium" numberOfLines={1} color="white">
          {label}
        </Text>
      </Box>
    </Box>
  );
}
