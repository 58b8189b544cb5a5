import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { format } from 'date-fns';
import { MEAL_PLAN_PAGINATION_SIZE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { localDay, momentNamedBy } from '@/core/dates/floatingTime';
import { openRoute } from '@/core/navigation/navigationRef';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { Emoji } from '@/design/text/Emoji';
import { spacing } from '@/design/theme/tokens';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useList } from '@/features/tools/useList';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';
import { openWebPage } from '@/platform/network/openWebPage';
import { RecipeSearchResult } from '../card/RecipeSearchResult';
import { isWebAddress } from '../webImport/webAddresses';

/** The meals of one day. */
export function MealPlanDetails() {
  const { navigate } = useNavigation();
  const { date, listId } = useRoute<RouteProp<Routes, 'MealPlanDetails'>>().params;
  const moment = momentNamedBy(date);
  const day = localDay(moment);
  const { data, listItems, error, refreshing, onRefresh } = useList({
    listId,
    query: `start_date:${day} end_date:${day}`,
    paginationSize: MEAL_PLAN_PAGINATION_SIZE,
  });
  useCloseWhenGone(error);
  const { emoji, name } = extractEmojiFromName(data?.discussion?.name ?? '');
  const externalChatId = data?.discussion?.externalChatId;
  const gutter = spacing[useSurfaceAwareGutters()];
  const { bottom } = usePlatformInsets();
  const goBack = useGoBack();

  const edit = () => {
    if (!externalChatId) return;
    goBack();
    openRoute('Discussion', { screen: 'MealPlan', params: { listId, externalChatId, selectedDate: date } });
  };
  useScreenHeader(<MealPlanDetailsHeader onPressEdit={edit} />);

  const open = (item: MealPlanItemDataFragment) => {
    const { recipe, recipeLink } = item;
    if (!recipe) {
      if (isWebAddress(recipeLink ?? '')) openWebPage(Promise.resolve(recipeLink ?? '')).catch(() => {});
      return;
    }
    reactiveRecipeFlowContext({
      variant: 'viewFromMealPlan',
      mealCategoryType: undefined,
      mealPlanListId: listId,
      mealPlanItem: item,
    });
    navigate('RecipeDetailsNavigator', {
      externalChatId: recipe.discussion?.externalChatId ?? externalChatId ?? '',
      listId: recipe.listId ?? '',
      recipeId: recipe.id,
      disableEditing: true,
      variant: 'modal',
    });
  };
  return (
    <FlatList
      data={(listItems ?? []) as readonly MealPlanItemDataFragment[]}
      keyExtractor={({ id }) => id}
      contentContainerStyle={{ paddingHorizontal: gutter, paddingBottom: bottom }}
      refreshing={refreshing}
      onRefresh={onRefresh}
      ListEmptyComponent={data ? undefined : <ActivityIndicator size="large" />}
      ListHeaderComponent={
        <Box alignItems="center" paddingVertical="xl">
          <Emoji variant="display-xl">{emoji}</Emoji>
          <Text variant="display-s" fontWeight="medium">
            {name}
          </Text>
          <Text variant="metadata-m" fontWeight="medium">
            {`- ${format(moment, dateDisplayFormat.abbreviatedDayMonth)} -`}
          </Text>
        </Box>
      }
      renderItem={({ item, index }) => (
        <RecipeSearchResult
          recipe={item.recipe ?? mealAsRecipe(item)}
          index={index}
          showFolderName={false}
          onPress={() => open(item)}
        />
      )}
    />
  );
}

const mealAsRecipe = ({ name, discussion }: MealPlanItemDataFragment) => ({
  name,
  discussion: discussion as never,
  photoUrl: null,
  prepTime: null,
  cookTime: null,
  totalTime: null,
  servings: null,
});

const MealPlanDetailsHeader = ({ onPressEdit }: { onPressEdit: () => void }) => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title="Today's meal plan" />}
    RightAlignedComponent={<TextButton label="Edit" onPress={onPressEdit} />}
  />
);
