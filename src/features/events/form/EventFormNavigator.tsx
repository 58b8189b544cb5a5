import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { EmojiPicker } from '@/design/pickers/EmojiPicker';
import { AttendeeSelector } from '../attendees/AttendeeSelector';
import { GooglePlacesPicker } from '../pickers/GooglePlacesPicker';
import { ListPicker } from '../pickers/ListPicker';
import { TopicPicker } from '../pickers/TopicPicker';
import { OccurrencePicker } from '../repeat/OccurrencePicker';
import { AddEvent } from './AddEvent';
import { EditEvent } from './EditEvent';

const Stack = createStack<Routes>();

/** The form of an event with the screens on which its fields are chosen. */
export function EventFormNavigator() {
  const options = useDefaultScreenOptions({ ...ownHeader, headerShadowVisible: false });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="AddEvent" component={AddEvent} />
      <Stack.Screen name="EditEvent" component={EditEvent} />
      <Stack.Screen name="EmojiPicker">{() => <EmojiPicker showSearch />}</Stack.Screen>
      <Stack.Screen name="TopicPicker" component={TopicPicker} />
      <Stack.Screen name="ListPicker" component={ListPicker} />
      <Stack.Screen name="AttendeeSelector" component={AttendeeSelector} />
      <Stack.Screen name="OccurrencePicker" component={OccurrencePicker} />
      <Stack.Screen name="GooglePlacesPicker" component={GooglePlacesPicker} />
    </Stack.Navigator>
  );
}
