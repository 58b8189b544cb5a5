import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { RearrangeStarred } from '../rearrange/RearrangeStarred';
import { Starred } from './Starred';

const Stack = createNativeStackNavigator<Pick<Routes, 'Starred' | 'RearrangeStarred'>>();

export function StarredNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    headerBackVisible: false,
    header: () => null,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="Starred" component={Starred} />
      <Stack.Screen name="RearrangeStarred" component={RearrangeStarred} />
    </Stack.Navigator>
  );
}
