import { useEffect, useEffectEvent, useId } from 'react';
import { addListener, type EventName, type Events } from '@/core/state/eventBus';

/** The field that opened the picker of an event last. */
const openers = new Map<string, string>();

/**
 * Hears what a picker screen gives back. All mounted fields hear the same event: only the one that called the
 * returned function last, on opening the picker, takes the result.
 */
export function usePickerResult<Name extends EventName>(
  eventName: Name,
  onResult: (result: Events[Name]) => void,
): () => void {
  const id = useId();
  const take = useEffectEvent(onResult);
  useEffect(
    () =>
      addListener(eventName, (result) => {
        if (openers.get(eventName) !== id) return;
        openers.delete(eventName);
        take(result);
      }),
    [eventName, id],
  );
  return () => openers.set(eventName, id);
}
