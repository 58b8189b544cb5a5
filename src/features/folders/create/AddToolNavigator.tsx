import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { ownHeader } from '@/app/navigation/stackOptions';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { AddTools } from './AddTools';
import { ToolFolderSelect } from './ToolFolderSelect';

const Stack = createNativeStackNavigator<Pick<Routes, 'AddTool' | 'ToolFolderSelect'>>();

/** A new tool from outside any folder. */
export function AddToolNavigator() {
  const options = useDefaultScreenOptions({ ...ownHeader, presentation: 'modal', gestureEnabled: true });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="AddTool" component={AddTools} />
      <Stack.Screen name="ToolFolderSelect" component={ToolFolderSelect} />
    </Stack.Navigator>
  );
}
