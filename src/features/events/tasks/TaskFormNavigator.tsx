import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { EmojiPicker } from '@/design/pickers/EmojiPicker';
import { UserSelector } from '@/features/folders/folderReminder/UserSelector';
import { GooglePlacesPicker } from '../pickers/GooglePlacesPicker';
import { ListPicker } from '../pickers/ListPicker';
import { TopicPicker } from '../pickers/TopicPicker';
import { OccurrencePicker } from '../repeat/OccurrencePicker';
import { AddTask } from './AddTask';
import { EditOneOffTask } from './editing/EditOneOffTask';
import { EditRecurringTask } from './editing/EditRecurringTask';

const Stack = createStack<Routes>();

/** The form of a to-do with the screens on which its fields are chosen. */
export function TaskFormNavigator() {
  const options = useDefaultScreenOptions({ ...ownHeader, headerShadowVisible: false });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="AddTask" component={AddTask} />
      <Stack.Screen name="EditOneOffTask" component={EditOneOffTask} />
      <Stack.Screen name="EditRecurringTask" component={EditRecurringTask} />
      <Stack.Screen name="EmojiPicker">{() => <EmojiPicker showSearch />}</Stack.Screen>
      <Stack.Screen name="TopicPicker" component={TopicPicker} />
      <Stack.Screen name="UserSelector" component={UserSelector} />
      <Stack.Screen name="OccurrencePicker" component={OccurrencePicker} />
      <Stack.Screen name="GooglePlacesPicker" component={GooglePlacesPicker} />
      <Stack.Screen name="ListPicker" component={ListPicker} />
    </Stack.Navigator>
  );
}
