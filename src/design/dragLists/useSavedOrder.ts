import { useEffect, useEffectEvent } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { emitEvent } from '@/core/state/eventBus';
import { useNotSavedNotice } from '../toasts/useNotSavedNotice';

/** A drag list keeps the order that its user has made. This gives it the one that is saved, whenever that changes. */
export function useSavedOrder<Row>(listKey: string, data: readonly Row[], keyOf: (row: Row) => string) {
  const sayNotSaved = useNotSavedNotice();
  const show = () => emitEvent('forceUpdateDraggableFlatListPositions', { data, listKey });
  const showAnew = useEffectEvent(show);
  const order = data.map(keyOf).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows that say something else keep their place.
  useEffect(() => showAnew(), [order]);
  return {
    /** For a drop that changes nothing. */
    show,
    /** For a drop that couldn't be saved. */
    takeBack(error: unknown): void {
      sendError(error);
      sayNotSaved(error);
      show();
    },
  };
}
