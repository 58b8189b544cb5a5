import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { EditListItem } from './EditListItem';
import { SectionPicker } from './SectionPicker';
import { SelectListItemCategory } from './SelectListItemCategory';
import { SelectMeasurement } from './SelectMeasurement';

const Stack =
  createStack<
    Pick<Routes, 'EditListItem' | 'SelectMeasurement' | 'SelectListItemCategory' | 'SectionPicker'>
  >();

export function ListItemFormNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    header: () => null,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="EditListItem" component={EditListItem} />
      <Stack.Screen name="SelectMeasurement" component={SelectMeasurement} />
      <Stack.Screen name="SelectListItemCategory" component={SelectListItemCategory} />
      <Stack.Screen name="SectionPicker" component={SectionPicker} />
    </Stack.Navigator>
  );
}
