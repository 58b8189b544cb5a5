import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { CalendarDetails } from '../outsideCalendars/account/CalendarDetails';
import { Calendars } from '../outsideCalendars/Calendars';
import { DaysOfTheWeek } from './DaysOfTheWeek';
import { Folders } from './Folders';
import { People } from './People';

const Stack = createStack<Routes>();

/** What decides which items the calendar shows, and where they come from. */
export const CalendarSettingsNavigator = () => (
  <Stack.Navigator screenOptions={useDefaultScreenOptions(ownHeader)}>
    <Stack.Screen name="Folders" component={Folders} />
    <Stack.Screen name="People" component={People} />
    <Stack.Screen name="DaysOfTheWeek" component={DaysOfTheWeek} />
    <Stack.Screen name="Calendars" component={Calendars} />
    <Stack.Screen name="CalendarDetails" component={CalendarDetails} />
  </Stack.Navigator>
);
