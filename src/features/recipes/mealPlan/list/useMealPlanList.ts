import { useState } from 'react';
import { useRefreshing } from '@/core/data/useRefreshing';
import { type MealPlanDataFragment, useListQuery } from '@/graphql/operations.generated';
import {
  buildQueryVariables,
  type DateWindow,
  getInitialDateRange,
  getLongerDateRange,
  groupMealPlanItems,
} from './mealPlanRows';

interface LoadedDays {
  range: DateWindow;
  plan: MealPlanDataFragment;
}

/** A meal plan with the meals of some days, which grow in number as the list is read on. */
export function useMealPlanList(listId: string) {
  const [range, setRange] = useState(() => getInitialDateRange());
  const [last, setLast] = useState<LoadedDays>();
  const { data, error, refetch } = useListQuery({
    variables: { listId, query: buildQueryVariables(range) },
  });
  const plan = data?.list as MealPlanDataFragment | null | undefined;
  if (plan && (last?.plan !== plan || last.range !== range)) setLast({ range, plan });
  // Days that are still on their way don't pass for days without meals.
  const loaded = plan ? { range, plan } : last;
  return {
    plan: loaded?.plan,
    error,
    loadedRange: loaded?.range,
    listItems: loaded ? groupMealPlanItems(loaded.range, loaded.plan.items?.nodes ?? []) : [],
    fetchMore: () => {
      if (loaded?.range === range) setRange(getLongerDateRange(range));
    },
    resetDateRange: (day: string) => setRange(getInitialDateRange(day)),
    ...useRefreshing(refetch),
  };
}
