import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { palette } from '@/design/theme/palette';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useListItem } from '../record/useListItem';
import { DetailsScreenUI } from './actions/DetailsScreenUI';
import { DetailsContent } from './DetailsContent';
import { DetailsModalUI } from './DetailsModalUI';
import { DirectionsContent } from './DirectionsContent';
import { IngredientsContent } from './IngredientsContent';
import { RecipeDetailsTabBar } from './RecipeDetailsTabBar';

const Tab =
  createBottomTabNavigator<
    Pick<Routes, 'RecipeIngredientsContent' | 'RecipeDirectionsContent' | 'RecipeDetailsContent'>
  >();

/** One recipe, saved or suggested, in three tabs. */
export function RecipeDetailsNavigator() {
  const { params } = useRoute<RouteProp<Routes, 'RecipeDetailsNavigator'>>();
  const { recipeId, pendingRecipe, externalChatId, variant } = params;
  const { listItem, error } = useListItem(pendingRecipe ? undefined : recipeId);
  useCloseWhenGone(error);
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const recipe = pendingRecipe ?? listItem;
  return (
    <>
      <Tab.Navigator
        tabBar={(props) => <RecipeDetailsTabBar {...props} activeColor={discussion?.background} />}
        screenOptions={{
          headerShown: false,
          animation: 'none',
          tabBarPosition: 'top',
          sceneStyle: { backgroundColor: palette.white },
        }}
      >
        <Tab.Screen name="RecipeIngredientsContent" options={{ title: 'Ingredients' }} initialParams={params}>
          {() => <IngredientsContent ingredients={recipe.ingredients ?? ''} />}
        </Tab.Screen>
        <Tab.Screen name="RecipeDirectionsContent" options={{ title: 'Directions' }} initialParams={params}>
          {() => <DirectionsContent directions={recipe.directions ?? ''} />}
        </Tab.Screen>
        <Tab.Screen name="RecipeDetailsContent" options={{ title: 'Details' }} initialParams={params}>
          {() => <DetailsContent item={recipe} />}
        </Tab.Screen>
      </Tab.Navigator>
      {variant === 'modalCenteredTitle' ? (
        <DetailsModalUI recipe={recipe} />
      ) : (
        <DetailsScreenUI recipe={recipe} />
      )}
    </>
  );
}
