import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { AddTools } from './AddTools';
import { ToolFolderSelect } from './ToolFolderSelect';

const Stack = createNativeStackNavigator<Pick<Routes, 'AddTool' | 'ToolFolderSelect'>>();

/** A new tool from outside any folder. */
export function AddToolNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    headerBackVisible: false,
    presentation: 'modal',
    gestureEnabled: true,
    header: () => null,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="AddTool" component={AddTools} />
      <Stack.Screen name="ToolFolderSelect" component={ToolFolderSelect} />
    </Stack.Navigator>
  );
}
