import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { ownHeader } from '@/app/navigation/stackOptions';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { FolderReminder } from './FolderReminder';
import { UserSelector } from './UserSelector';

const Stack = createNativeStackNavigator<Pick<Routes, 'FolderReminder' | 'UserSelector'>>();

export function FolderReminderFormNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="FolderReminder" component={FolderReminder} />
      <Stack.Screen name="UserSelector" component={UserSelector} />
    </Stack.Navigator>
  );
}
