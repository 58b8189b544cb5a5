import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { FlatList } from '@/design/scrolling/FlatList';
import { spacing } from '@/design/theme/tokens';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { RecipeCollectionItemDataFragment } from '@/graphql/operations.generated';
import { DEFAULT_RECIPE_CARD_WIDTH, RecipeCard } from '../card/RecipeCard';

export type BoxRecipe = Pick<
  RecipeCollectionItemDataFragment,
  'id' | 'listId' | 'sectionId' | 'name' | 'photoUrl' | 'totalTime' | 'servings'
>;

const CARD_STEP = DEFAULT_RECIPE_CARD_WIDTH + spacing.s;

/** The recipes of one category, side by side. */
export const RecipeCardList = memo(
  function RecipeCardList({ data }: { data: readonly BoxRecipe[] }) {
    const { navigate } = useNavigation();
    const { discussion, externalChatId = '' } = useDiscussionByExternalChatId();
    const gutter = spacing[useSurfaceAwareGutters()];

    const open = ({ id, listId }: BoxRecipe) => {
      reactiveRecipeFlowContext({ variant: 'viewFromRecipe', mealCategoryType: undefined });
      navigate('RecipeDetailsNavigator', { externalChatId, listId: listId ?? '', recipeId: id });
    };
    return (
      <FlatList
        horizontal
        data={data}
        keyExtractor={({ id }) => id}
        getItemLayout={(_, index) => ({ length: CARD_STEP, offset: gutter + index * CARD_STEP, index })}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{
          columnGap: spacing.s,
          paddingHorizontal: gutter,
          paddingVertical: spacing.s,
        }}
        renderItem={({ item }) => (
          <RecipeCard
            name={item.name}
            photoUrl={item.photoUrl}
            totalTime={item.totalTime}
            servings={item.servings}
            background={discussion?.background}
            onPress={() => open(item)}
          />
        )}
      />
    );
  },
  // What has not changed stays the same record, in a new list.
  (last, next) =>
    last.data.length === next.data.length && last.data.every((recipe, index) => recipe === next.data[index]),
);
