import { addMonths, startOfMonth } from 'date-fns';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Calendar } from '@/features/calendar/monthPicker/Calendar';

export default function MonthPicker() {
  const [day, setDay] = useState(new Date());
  const [month, setMonth] = useState('');
  const inTwoMonths = startOfMonth(addMonths(new Date(), 2));
  return (
    <ScrollView>
      <Box padding="m" rowGap="l">
        <Text>
          {day.toDateString()} {month}
        </Text>
        <Calendar
          selectedDate={day}
          setSelectedDate={setDay}
          showResetCalendarButton
          onPageChange={(first, index) => setMonth(`${first.toDateString()} ${index}`)}
        />
        <Calendar
          selectedDate={[inTwoMonths, addMonths(inTwoMonths, 1)]}
          setSelectedDate={() => {}}
          showDaysOfWeek={false}
          alwaysShowYear
        />
      </Box>
    </ScrollView>
  );
}
