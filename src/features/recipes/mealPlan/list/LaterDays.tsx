import { useEffect, useEffectEvent } from 'react';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';
import type { DateWindow } from './mealPlanRows';
import { useMealPlanDays } from './useMealPlanList';

interface LaterDaysProps {
  listId: string;
  range: DateWindow;
  onRead: (range: DateWindow, meals: readonly MealPlanItemDataFragment[]) => void;
}

/** Reads a stretch of a plan for its list, and keeps it up to date. */
export function LaterDays({ listId, range, onRead }: LaterDaysProps) {
  const { plan } = useMealPlanDays(listId, range);
  const tell = useEffectEvent(onRead);
  useEffect(() => {
    if (plan) tell(range, plan.items?.nodes ?? []);
  }, [range, plan]);
  return null;
}
