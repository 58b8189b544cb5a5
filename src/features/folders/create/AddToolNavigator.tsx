import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { AddTools } from './AddTools';
import { ToolFolderSelect } from './ToolFolderSelect';

const Stack = createStack<Pick<Routes, 'AddTool' | 'ToolFolderSelect'>>();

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
