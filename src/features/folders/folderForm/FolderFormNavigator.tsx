import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { ownHeader } from '@/app/navigation/stackOptions';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { EmojiPicker } from '@/shared/components/pickers/EmojiPicker';
import { FolderTemplates } from '../create/FolderTemplates';
import { NewFolder } from '../create/NewFolder';
import { PreparingFolder } from '../create/PreparingFolder';
import { FolderReminderFormNavigator } from '../folderReminder/FolderReminderFormNavigator';
import { AddFolder } from './AddFolder';
import { EditFolder } from './EditFolder';

const Stack = createNativeStackNavigator<Routes>();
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
    </Stack.Navigator>
  );
}
