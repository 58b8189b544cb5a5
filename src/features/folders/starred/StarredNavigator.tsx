import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { RearrangeStarred } from '../rearrange/RearrangeStarred';
import { Starred } from './Starred';

const Stack = createStack<Pick<Routes, 'Starred' | 'RearrangeStarred'>>();

export function StarredNavigator() {
  const options = useDefaultScreenOptions(ownHeader);
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="Starred" component={Starred} />
      <Stack.Screen name="RearrangeStarred" component={RearrangeStarred} />
    </Stack.Navigator>
  );
}
