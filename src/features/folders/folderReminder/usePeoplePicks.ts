import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { addListener } from '@/core/state/eventBus';

/** What the screens on which people are chosen emit at each tap. */
export const SELECTED_USERS_EVENT = 'selectedUserIds';

/**
 * Hears the people chosen on the screen that a field opens, each time. All fields hear the same event: only the one
 * that called the returned function takes it, until its own screen is back.
 */
export function usePeoplePicks(
  onPick: (ids: string[]) => void,
  eventName: 'selectedUserIds' | 'selectedExternalAttendeeEmails' = SELECTED_USERS_EVENT,
): () => void {
  const isFocused = useIsFocused();
  const isPicking = useRef(false);
  const take = useEffectEvent(onPick);
  useEffect(() => {
    if (isFocused) isPicking.current = false;
  }, [isFocused]);
  useEffect(
    () =>
      addListener(eventName, (ids) => {
        if (isPicking.current) take(ids);
      }),
    [eventName],
  );
  return () => {
    isPicking.current = true;
  };
}
