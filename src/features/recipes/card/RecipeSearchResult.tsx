import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { RECIPE_SEARCH_RESULT_HEIGHT, RECIPE_SEARCH_RESULT_IMAGE_WIDTH } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { RecipeCollectionItemDataFragment } from '@/graphql/operations.generated';
import { cookingTimeText } from './cookingTime';
import { FolderName } from './FolderName';
import { RecipeCardShadowContainer } from './RecipeCardShadowContainer';
import { RecipeFact } from './RecipeFact';

type ShownFields = 'name' | 'photoUrl' | 'prepTime' | 'cookTime' | 'totalTime' | 'servings' | 'discussion';

interface RecipeSearchResultProps {
  recipe: Pick<RecipeCollectionItemDataFragment, ShownFields> | null | undefined;
  /** Its place among the cards around it. */
  index: number;
  showFolderName?: boolean;
  onPress?: (() => void) | undefined;
}

const IMAGE_SIZE = RECIPE_SEARCH_RESULT_IMAGE_WIDTH;

/** The card of a recipe in a list. */
export const RecipeSearchResult = memo(function RecipeSearchResult({
  recipe,
  index,
  showFolderName = true,
  onPress,
}: RecipeSearchResultProps) {
  if (!recipe) return null;
  const background = recipe.discussion?.background || 'almond';
  const folderName = recipe.discussion?.name;
  return (
    <Box marginTop={index > 0 ? 's' : 'none'}>
      <RecipeCardShadowContainer>
        <Button
          backgroundColor="white"
          borderRadius="folder"
          disabled={!onPress}
          disabledOpacity={1}
          onPress={onPress}
        >
          <Box flexDirection="row" alignSelf="stretch" minHeight={RECIPE_SEARCH_RESULT_HEIGHT}>
            <Box width={IMAGE_SIZE} overflow="hidden">
              <RecipeCollectionHeaderImage
                variant="small"
                background={background}
                photoUrl={recipe.photoUrl}
                style={styles.image}
              />
            </Box>
            <Box
              flex={1}
              justifyContent="space-between"
              rowGap="xxs"
              paddingHorizontal="s"
              paddingVertical="xs"
            >
              <Text numberOfLines={2} ellipsizeMode="tail" lineHeight={20}>
                {recipe.name}
              </Text>
              <Box variant="basicRow" columnGap="s">
                <RecipeFact icon="Timer" text={cookingTimeText(recipe)} />
                <RecipeFact icon="PlateUtensils" text={recipe.servings} />
                {showFolderName && folderName ? (
                  <FolderName name={folderName} backgroundColor={background} />
                ) : null}
              </Box>
            </Box>
          </Box>
        </Button>
      </RecipeCardShadowContainer>
    </Box>
  );
});

// It doesn't make the card higher: only large letters do.
const styles = StyleSheet.create({
  image: {
    position: 'absolute',
    top: '50%',
    marginTop: -IMAGE_SIZE / 2,
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
  },
});
