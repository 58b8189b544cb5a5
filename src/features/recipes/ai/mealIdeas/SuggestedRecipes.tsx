import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveAddedPendingRecipeIds, reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useGoBack } from '@/design/headers/useGoBack';
import { useMultiColumnListDimensions } from '@/design/layout/gridDimensions';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { spacing } from '@/design/theme/tokens';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useList } from '@/features/tools/useList';
import {
  type PendingRecipeDataFragment,
  useDestroyPendingRecipesMutation,
} from '@/graphql/operations.generated';
import { RecipeCard } from '../../card/RecipeCard';
import { ActivityIndicatorWithDescription } from '../prompt/ActivityIndicatorWithDescription';
import { useSendPrompt } from '../useSendPrompt';
import { AddedBadge } from './AddedBadge';
import { SuggestionsHeader } from './SuggestionsHeader';

/** What the assistant proposes. Whatever isn't taken goes with "Done". */
export function SuggestedRecipes() {
  const { navigate } = useNavigation();
  const { listId, externalChatId, prompt } = useRoute<RouteProp<Routes, 'SuggestedRecipes'>>().params;
  const today = useToday();
  const {
    data: plan,
    generating,
    loading,
    error,
  } = useList({ listId, query: `start_date:${today} end_date:${today}` });
  useCloseWhenGone(error);
  const suggestions: readonly PendingRecipeDataFragment[] = plan?.pendingRecipes ?? [];
  const addedIds = useReactiveVar(reactiveAddedPendingRecipeIds);
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const [countBefore, setCountBefore] = useState(0);
  const askForMore = useSendPrompt('MealPlan', listId, () => setCountBefore(suggestions.length), {
    loadMore: true,
  });
  /** The assistant has answered, and brought nothing new. */
  const isExhausted = plan?.aiGeneratingAt === null && suggestions.length === countBefore;
  const [destroyPendingRecipes] = useDestroyPendingRecipesMutation();
  const goBack = useGoBack();

  const { Surface } = useSurface();
  const { containerSpacing, itemSpacing, numColumns } = useMultiColumnListDimensions(true);
  const [MeasuredView, layout] = useMeasuredView();
  const free = (layout?.width ?? 0) - 2 * spacing[containerSpacing] - (numColumns - 1) * itemSpacing;
  const width = free / numColumns;
  const height = width * (Surface.name === 'phone' ? 1.25 : 1);
  const { bottom } = usePlatformInsets();

  const open = (pendingRecipe: PendingRecipeDataFragment) => {
    reactiveRecipeFlowContext({
      variant: 'addToMealPlan',
      mealCategoryType: 'dinner',
      mealPlanListId: listId,
    });
    navigate('RecipeDetails', { externalChatId, listId, pendingRecipe, variant: 'modalCenteredTitle' });
  };
  const finish = () => {
    reactiveAddedPendingRecipeIds([]);
    const pendingRecipeIds = suggestions.map(({ id }) => id);
    destroyPendingRecipes({ variables: { input: { pendingRecipeIds } } }).catch(sendError);
    goBack();
  };
  return (
    <Box flex={1} backgroundColor="white">
      <SuggestionsHeader onPressDone={finish} />
      <MeasuredView {...column}>
        {layout && (
          <FlatList
            key={numColumns}
            data={suggestions}
            extraData={addedIds}
            keyExtractor={({ id }) => id}
            numColumns={numColumns}
            showsVerticalScrollIndicator={false}
            columnWrapperStyle={{ columnGap: itemSpacing }}
            contentContainerStyle={{
              rowGap: itemSpacing,
              padding: spacing[containerSpacing],
              paddingBottom: bottom + spacing.l,
            }}
            renderItem={({ item }) => {
              const isAdded = addedIds.includes(item.id);
              return (
                <RecipeCard
                  name={item.name}
                  photoUrl={item.photoUrl}
                  totalTime={item.totalTime}
                  servings={item.servings}
                  background={discussion?.background}
                  width={width}
                  height={height}
                  headerImageHeight="75%"
                  disabled={isAdded}
                  HeaderImageOverlayComponent={isAdded ? AddedBadge : undefined}
                  onPress={() => open(item)}
                />
              );
            }}
            ListFooterComponent={
              (plan ? generating : loading) ? (
                <ActivityIndicatorWithDescription description="Gathering meal suggestions will take a few seconds." />
              ) : isExhausted ? (
                <Text textAlign="center">No more recipes fit your preferences.</Text>
              ) : (
                <ActionButton
                  variant="lightOutline"
                  label="Load More"
                  height={40}
                  alignSelf="center"
                  justifyContent="center"
                  onPress={() => askForMore({ prompt })}
                />
              )
            }
          />
        )}
      </MeasuredView>
    </Box>
  );
}
