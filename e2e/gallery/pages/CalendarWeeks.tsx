import { ApolloClient, ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { addDays, addWeeks, format } from 'date-fns';
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { Text } from 'react-native';
import { getUserIdsAndGoogleVariablesForEventsQuery } from '@/core/dates/eventRules';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { WeekView } from '@/features/calendar/views/week/WeekView';
import { CalendarItemsDocument, type CalendarItemsQuery } from '@/graphql/operations.generated';
import { timeUntilPainted, WEEK, weekEvents } from '../../../bench/calendar/weekEvents.ts';

const neverAnswers = new ApolloLink(() => new Observable(() => {}));
const client = new ApolloClient({ cache: new InMemoryCache(), link: neverAnswers });

const toPlanItem = ({ id, title, start, end }: (typeof weekEvents)[number]) => ({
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

/** Puts what the server would answer for a week where the view looks first. */
function remember(week: number): void {
  const first = addWeeks(WEEK, week);
  const [date, endDate] = [first, addDays(first, 6)].map((day) => format(day, 'yyyy-MM-dd')) as [
    string,
    string,
  ];
  const events = weekEvents.filter(({ start }) => start >= first && start < addDays(first, 7));
  client.writeQuery({
    query: CalendarItemsDocument,
    variables: {
      ...getUserIdsAndGoogleVariablesForEventsQuery(),
      date,
      endDate,
      mealPlanQuery: `start_date:${date} end_date:${endDate} list_type:MealPlan`,
    },
    data: {
      tasks: [],
      taskSchedules: [],
      dailyPlanItems: events.map(toPlanItem),
      userFamilyDuties: [],
      listItems: { __typename: 'ListItemConnection', nodes: [] },
    } as unknown as CalendarItemsQuery,
  });
}

for (const week of [0, 1]) remember(week);
saveLocalSettings({ calendar: { ...getSettingsValue('calendar'), calendarView: 'week' } });

function Weeks() {
  const [week, setWeek] = useState<number>();
  const go = (next: number) => timeUntilPainted(() => flushSync(() => setWeek(next)));
  Object.assign(globalThis, { tarvo: { show: () => go(0), next: () => go(1) } });
  if (week === undefined) return <Text>Nothing drawn yet</Text>;
  return <WeekView viewDate={addWeeks(WEEK, week)} isCalendarViewActive />;
}

const Stack = createNativeStackNavigator();

/** Two weeks of events that are known already, to measure how long it takes to draw them. */
export default function CalendarWeeks() {
  return (
    <ApolloProvider client={client}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Weeks" component={Weeks} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApolloProvider>
  );
}
