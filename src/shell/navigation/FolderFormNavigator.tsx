import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { loadLater } from '@/core/timing/loadLater';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { EmojiPicker } from '@/design/pickers/EmojiPicker';
import { FolderTemplates } from '@/features/folders/create/FolderTemplates';
import { NewFolder } from '@/features/folders/create/NewFolder';
import { PreparingFolder } from '@/features/folders/create/PreparingFolder';
import { AddFolder } from '@/features/folders/folderForm/AddFolder';
import { EditFolder } from '@/features/folders/folderForm/EditFolder';
import { FolderReminderFormNavigator } from '@/features/folders/folderReminder/FolderReminderFormNavigator';

const { SettingsNavigator } = loadLater(() => import('@/features/settings/SettingsNavigator'));

const Stack = createStack<Routes>();
const noHeader = { headerShown: false };

/** Makes or edits a folder. What its form opens lies above it, so that nothing typed is lost. */
export function FolderFormNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="NewFolder" component={NewFolder} />
      <Stack.Screen name="FolderTemplates" component={FolderTemplates} />
      <Stack.Screen name="PreparingFolder" component={PreparingFolder} options={noHeader} />
      <Stack.Screen name="AddFolder" component={AddFolder} />
      <Stack.Screen name="EditFolder" component={EditFolder} />
      <Stack.Screen name="EmojiPicker">{() => <EmojiPicker showSearch />}</Stack.Screen>
      <Stack.Screen
        name="FolderReminderFormStack"
        component={FolderReminderFormNavigator}
        options={noHeader}
      />
      <Stack.Screen name="SettingsStack" component={SettingsNavigator} options={noHeader} />
    </Stack.Navigator>
  );
}
