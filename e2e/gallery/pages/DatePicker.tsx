import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { addListener } from '@/core/state/eventBus';
import { CalendarDateRangePicker } from '@/design/pickers/CalendarDateRangePicker';
import { AppFrame } from '../AppFrame';

const Stack = createNativeStackNavigator();
const variant = new URLSearchParams(window.location.search).get('variant') ?? undefined;

function Month() {
  const [start, setStart] = useState<Date | undefined>(new Date(2026, 9, 28));
  const [end, setEnd] = useState<Date | undefined>(variant ? undefined : new Date(2026, 10, 9));
  useEffect(() => addListener('handleDateRangePickerStartDatePress', setStart), []);
  useEffect(() => addListener('handleDateRangePickerEndDatePress', setEnd), []);
  return (
    <CalendarDateRangePicker
      variant={variant}
      selectedStartDate={start}
      selectedEndDate={end}
      calendarStartDate={new Date(2026, 8, 10)}
      markedDates={[new Date(2026, 9, 28), new Date(2026, 10, 12)]}
    />
  );
}

export default function DatePickerPage() {
  return (
    <AppFrame>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ contentStyle: { backgroundColor: 'white' } }}>
          <Stack.Screen name="Month" component={Month} />
        </Stack.Navigator>
      </NavigationContainer>
    </AppFrame>
  );
}
