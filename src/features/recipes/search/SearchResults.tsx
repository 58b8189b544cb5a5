import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { RefreshControl } from 'react-native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Text } from '@/design/primitives/Text';
import { SectionList } from '@/design/scrolling/SectionList';
import { spacing } from '@/design/theme/tokens';
import { RecipeSearchResult } from '../card/RecipeSearchResult';
import { EmptyList } from './EmptyList';
import { getGroupedRecipesData } from './groupRecipes';
import { useListItems } from './useListItems';

/** The recipes of all boxes by letter. */
export function SearchResults({ searchTerm }: { searchTerm: string }) {
  const { navigate } = useNavigation();
  const params = useRoute<RouteProp<Routes, 'Search'>>().params as Routes['RecipeDetails'];
  const { listItems, data, cursor, hasNextPage, refetch, fetchMore } = useListItems({
    sortBy: 'name',
    orderBy: 'alpha',
    searchTerm,
  });
  const { refreshing, onRefresh } = useRefreshing(refetch);
  const { bottom } = usePlatformInsets();
  const gutter = spacing[useSurfaceAwareGutters()];

  // Without an answer nobody knows whether there are any.
  if (!data) return <ActivityIndicator size="large" />;
  return (
    <SectionList
      sections={getGroupedRecipesData(listItems)}
      keyExtractor={({ key }) => key}
      renderSectionHeader={({ section }) => (
        <Text
          role="heading"
          variant="display-s"
          fontWeight="medium"
          backgroundColor="white"
          // The shadow of the card above stays in view.
          marginTop="xs"
          paddingBottom="s"
        >
          {section.title}
        </Text>
      )}
      renderItem={({ item, index }) => (
        <RecipeSearchResult
          recipe={item}
          index={index}
          onPress={() =>
            navigate('RecipeDetails', { ...params, recipeId: item.id, variant: 'modalCenteredTitle' })
          }
        />
      )}
      ListEmptyComponent={
        searchTerm ? (
          <EmptyList
            title="No Results Found"
            description="We were not able to find any results that match your search."
          />
        ) : (
          <EmptyList
            title="No Recipes Found"
            description="Once you create a recipe box to store and organize recipe they will appear here."
          />
        )
      }
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={{ paddingHorizontal: gutter, paddingBottom: bottom }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      onEndReached={() => {
        if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
      }}
    />
  );
}
