import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/app/navigation/routes';
import { ownHeader } from '@/app/navigation/stackOptions';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { RearrangeStarred } from '../rearrange/RearrangeStarred';
import { Starred } from './Starred';

const Stack = createNativeStackNavigator<Pick<Routes, 'Starred' | 'RearrangeStarred'>>();

export function StarredNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="Starred" component={Starred} />
      <Stack.Screen name="RearrangeStarred" component={RearrangeStarred} />
    </Stack.Navigator>
  );
}
