import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { FolderReminder } from './FolderReminder';
import { UserSelector } from './UserSelector';

const Stack = createNativeStackNavigator<Pick<Routes, 'FolderReminder' | 'UserSelector'>>();

export function FolderReminderFormNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    headerBackVisible: false,
    header: () => null,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="FolderReminder" component={FolderReminder} />
      <Stack.Screen name="UserSelector" component={UserSelector} />
    </Stack.Navigator>
  );
}
