import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { RecipeDetailsNavigator } from '../../details/RecipeDetailsNavigator';
import { SuggestedRecipes } from './SuggestedRecipes';

const Stack = createStack<Pick<Routes, 'SuggestedRecipes' | 'RecipeDetails'>>();

export function SuggestedRecipesNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="SuggestedRecipes" component={SuggestedRecipes} />
      <Stack.Screen name="RecipeDetails" component={RecipeDetailsNavigator} />
    </Stack.Navigator>
  );
}
