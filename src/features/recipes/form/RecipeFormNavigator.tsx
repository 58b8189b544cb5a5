import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { SelectMeasurement } from '@/features/lists/itemForm/SelectMeasurement';
import { AddRecipe } from './AddRecipe';
import { CategoryPicker } from './CategoryPicker';
import { EditRecipe } from './EditRecipe';

const Stack =
  createStack<Pick<Routes, 'AddRecipe' | 'EditRecipe' | 'MeasurementPicker' | 'CategoryPicker'>>();

/** Makes or edits a recipe. What its form opens lies above it, so that nothing typed is lost. */
export function RecipeFormNavigator() {
  const options = useDefaultScreenOptions({ ...ownHeader, headerShadowVisible: false });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="AddRecipe" component={AddRecipe} />
      <Stack.Screen name="EditRecipe" component={EditRecipe} />
      <Stack.Screen name="MeasurementPicker" component={SelectMeasurement} />
      <Stack.Screen name="CategoryPicker" component={CategoryPicker} />
    </Stack.Navigator>
  );
}
