import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { UserSelector } from '@/features/folders/folderReminder/UserSelector';
import { MealPlanReminder } from './MealPlanReminder';

const Stack = createStack<Pick<Routes, 'MealPlanReminder' | 'UserSelector'>>();

export function MealPlanReminderFormNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="MealPlanReminder" component={MealPlanReminder} />
      <Stack.Screen name="UserSelector" component={UserSelector} />
    </Stack.Navigator>
  );
}
