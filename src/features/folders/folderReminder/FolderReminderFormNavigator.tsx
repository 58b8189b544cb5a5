import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { FolderReminder } from './FolderReminder';
import { UserSelector } from './UserSelector';

const Stack = createStack<Pick<Routes, 'FolderReminder' | 'UserSelector'>>();

export function FolderReminderFormNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="FolderReminder" component={FolderReminder} />
      <Stack.Screen name="UserSelector" component={UserSelector} />
    </Stack.Navigator>
  );
}
