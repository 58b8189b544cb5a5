import { useEffect, useEffectEvent, useState } from 'react';
import type { AddItemParams } from '@/features/folders/defaultLists/decideDefaultList';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';

interface Addition {
  kind: 'events' | 'tasks' | 'mealplan';
  params: AddItemParams;
}

/**
 * For what stands many times in a view: only once somebody adds something there, `adding`, which must be part of the
 * view, gets ready for it.
 */
export function useAddLater() {
  const [addition, setAddition] = useState<Addition>();
  return {
    addLater: (kind: Addition['kind'], params: AddItemParams) => setAddition({ kind, params }),
    adding: addition && (
      <Adding
        addition={addition}
        onDone={() => setAddition((latest) => (latest === addition ? undefined : latest))}
      />
    ),
  };
}

function Adding({ addition, onDone }: { addition: Addition; onDone: () => void }) {
  const { addItem, addMeal } = useAddCalendarItem();
  const add = useEffectEvent(async ({ kind, params }: Addition) => {
    await (kind === 'mealplan' ? addMeal(params) : addItem(kind, params));
    onDone();
  });
  useEffect(() => void add(addition), [addition]);
  return null;
}
