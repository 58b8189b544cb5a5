import { ApolloClient, ApolloLink, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { Text } from 'react-native';
import { cache } from '@/core/data/cache';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { loadAhead } from '@/core/timing/loadLater';
import { calendarQuestion } from '@/features/calendar/items/calendarQuestion';
import { useReadAhead } from '@/features/calendar/items/useReadAhead';
import { moveCalendarTo } from '@/features/calendar/moveCalendar';
import { ViewContainer } from '@/features/calendar/tab/ViewContainer';
import { CalendarItemsDocument, type CalendarItemsQuery } from '@/graphql/operations.generated';
import { type BenchEvent, periods, timeUntilPainted } from '../../../bench/calendar/periods.ts';

const view = new URLSearchParams(window.location.search).get('view') === 'month' ? 'month' : 'week';
const { first, after, events } = periods[view];

const neverAnswers = new ApolloLink(() => new Observable(() => {}));
const client = new ApolloClient({ cache, link: neverAnswers });

const toPlanItem = ({ id, title, start, end }: BenchEvent) => ({
  __typename: 'DailyPlanItem',
  id,
  source: 'internal',
  name: title,
  emoji: null,
  occurringOn: start.toISOString(),
  endingOn: end.toISOString(),
  startDate: null,
  endDate: null,
  background: '#AED9CE',
  externalUrl: null,
  description: null,
  minutesBefore: [],
  notifyType: null,
  location: null,
  createdFrom: null,
  collaborators: [],
  users: [],
});

/** Puts what the server would answer for a week or a month where the view looks first. */
function remember(count: number): void {
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(after(first, count), view);
  client.writeQuery({
    query: CalendarItemsDocument,
    variables: calendarQuestion(startDate, endDate),
    data: {
      tasks: [],
      taskSchedules: [],
      dailyPlanItems: events.filter(({ start }) => startDate <= start && start <= endDate).map(toPlanItem),
      userFamilyDuties: [],
      listItems: { __typename: 'ListItemConnection', nodes: [] },
    } as unknown as CalendarItemsQuery,
  });
}

saveLocalSettings({ calendar: { ...getSettingsValue('calendar'), calendarView: view } });
for (const count of [-1, 0, 1, 2]) remember(count);
moveCalendarTo(first);

const draw = (change: () => void) => () => timeUntilPainted(() => flushSync(change));

function Views() {
  useReadAhead();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const tarvo = { show: draw(() => setShown(true)), next: draw(() => moveCalendarTo(after(first, 1))) };
    // The app has loaded its views by the time that somebody looks at them.
    loadAhead().then(() => Object.assign(globalThis, { tarvo }));
  }, []);
  return isShown ? <ViewContainer /> : <Text>Nothing drawn yet</Text>;
}

const Stack = createNativeStackNavigator();

/** Weeks or months of events that are known already, to measure how long it takes to draw them. */
export default function CalendarViews() {
  return (
    <ApolloProvider client={client}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Views" component={Views} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApolloProvider>
  );
}
