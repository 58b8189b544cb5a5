import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { tellChange } from '@/core/data/changes';
import { useRefreshing } from '@/core/data/useRefreshing';
import { useNextDay } from '@/core/state/useNextDay';
import {
  ListDocument,
  type MealPlanDataFragment,
  type MealPlanItemDataFragment,
  useListQuery,
} from '@/graphql/operations.generated';
import {
  buildQueryVariables,
  type DateWindow,
  getFormerDateRanges,
  getInitialDateRange,
  getNextQueryInterval,
  groupMealPlanItems,
} from './mealPlanRows';

/** Some days of a plan with their meals. */
export function useMealPlanDays(listId: string, range: DateWindow) {
  const { data, error, refetch } = useListQuery({
    variables: { listId, query: buildQueryVariables(range) },
  });
  return { plan: data?.list as MealPlanDataFragment | null | undefined, error, refetch };
}

/** Without a connection: the plan as it was read on one of the last days, with the days from `startDate` that were read then. */
function findKnownDays(client: ApolloClient, listId: string, { startDate }: DateWindow) {
  for (const former of getFormerDateRanges(startDate)) {
    const variables = { listId, query: buildQueryVariables(former) };
    const plan = client.readQuery({ query: ListDocument, variables })?.list;
    if (plan) return { plan: plan as MealPlanDataFragment, range: { startDate, endDate: former.endDate } };
  }
  return undefined;
}

interface LoadedDays {
  /** The first days, which bring the plan itself. */
  range: DateWindow;
  plan: MealPlanDataFragment;
  /** The days read on since, without meals until these are there. */
  later: readonly { range: DateWindow; meals?: readonly MealPlanItemDataFragment[] }[];
}

/**
 * A meal plan with the meals of some days, which grow in number as the list is read on. Each stretch of days is read on
 * its own: a long plan would else be read from its start with every step.
 */
export function useMealPlanList(listId: string) {
  const [range, setRange] = useState(() => getInitialDateRange());
  // Nobody plans yesterday's dinner: a plan that began with today does so on the next morning too.
  useNextDay((today, lastDay) => {
    if (range.startDate === lastDay) setRange(getInitialDateRange(today));
  });
  const { plan, error, refetch } = useMealPlanDays(listId, range);
  const { refreshing, onRefresh } = useRefreshing(() => {
    tellChange();
    return refetch();
  });
  const [loaded, setLoaded] = useState<LoadedDays>();
  const client = useApolloClient();
  if (error && !plan && !loaded) {
    const known = findKnownDays(client, listId, range);
    if (known) setLoaded({ ...known, later: [] });
  }
  // Always made from the newest: days that arrive meanwhile would else be lost.
  if (plan && (loaded?.plan !== plan || loaded.range !== range))
    setLoaded((now) => ({ range, plan, later: now?.range === range ? now.later : [] }));

  // Days that are still on their way don't pass for days without meals.
  const later = loaded?.later.filter(({ meals }) => meals) ?? [];
  const loadedRange = loaded && {
    startDate: loaded.range.startDate,
    endDate: (later.at(-1) ?? loaded).range.endDate,
  };
  // A meal that moves to another stretch is in both for a moment.
  const meals = new Map(
    [loaded?.plan.items?.nodes, ...later.map((days) => days.meals)]
      .flatMap((some) => some ?? [])
      .map((meal) => [meal.id, meal]),
  );
  return {
    plan: loaded?.plan,
    error,
    loadedRange,
    /** Tells that a meal is no longer planned; of days that aren't loaded nobody knows. */
    isGone: (id: string, day = '') =>
      loadedRange !== undefined &&
      loadedRange.startDate <= day &&
      day <= loadedRange.endDate &&
      !meals.has(id),
    listItems: loadedRange ? groupMealPlanItems(loadedRange, [...meals.values()]) : [],
    laterRanges: loaded?.later.map((days) => days.range) ?? [],
    showLater: (read: DateWindow, meals: readonly MealPlanItemDataFragment[]) =>
      setLoaded(
        (now) =>
          now && {
            ...now,
            later: now.later.map((days) => (days.range === read ? { range: read, meals } : days)),
          },
      ),
    fetchMore: () =>
      setLoaded((now) => {
        if (now?.range !== range || now.later.some(({ meals }) => !meals)) return now;
        const next = getNextQueryInterval((now.later.at(-1) ?? now).range);
        return { ...now, later: [...now.later, { range: next }] };
      }),
    resetDateRange: (day: string) => setRange(getInitialDateRange(day)),
    refreshing: refreshing || (loaded !== undefined && loaded.range !== range && !error),
    onRefresh,
  };
}
