import { type RouteProp, useRoute } from '@react-navigation/native';
import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { RecipeDetailsNavigator } from '../details/RecipeDetailsNavigator';
import { RecipeFormNavigator } from '../form/RecipeFormNavigator';
import { AddToMealPlan } from '../mealPlan/addMeal/AddToMealPlan';
import { MealPlanItemDateSelector } from '../mealPlan/addMeal/MealPlanItemDateSelector';
import { RecipeImportBrowser } from '../webImport/RecipeImportBrowser';
import { RecipeSearch } from './RecipeSearch';

const Stack =
  createStack<
    Pick<
      Routes,
      'Search' | 'Import' | 'Form' | 'RecipeDetails' | 'AddToMealPlan' | 'MealPlanItemDateSelector'
    >
  >();

/** All ways to a recipe: search, import and form, for a recipe box or a meal plan. */
export function RecipeSearchNavigator() {
  const { params } = useRoute<RouteProp<Routes, 'RecipeSearch'>>();
  const given = (params?.params ?? params) as Routes['RecipeDetails'];
  const options = useDefaultScreenOptions({ ...ownHeader, headerShadowVisible: false });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="Search" component={RecipeSearch} initialParams={given} />
      <Stack.Screen name="Import" component={RecipeImportBrowser} />
      <Stack.Screen name="Form" component={RecipeFormNavigator} options={{ headerShown: false }} />
      <Stack.Screen
        name="RecipeDetails"
        component={RecipeDetailsNavigator}
        initialParams={{ ...given, variant: 'modalCenteredTitle' }}
      />
      <Stack.Screen name="AddToMealPlan" component={AddToMealPlan} />
      <Stack.Screen name="MealPlanItemDateSelector" component={MealPlanItemDateSelector} />
    </Stack.Navigator>
  );
}
