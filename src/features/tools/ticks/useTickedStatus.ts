import { useEffect, useState, useSyncExternalStore } from 'react';
import { TaskStatus } from '@/graphql/operations.generated';
import { ticks, unsentTick } from './ticks';

/** A bad line leaves a request without an answer far longer than somebody in a shop looks at a row. */
const PATIENCE_MS = 2500;

interface Ticked {
  key: string;
  /** As the server says. */
  status?: TaskStatus | null | undefined;
}

/** The status to draw: the server's, or what was asked for here, at once or when there is no answer for long. */
export function useTickedStatus(item: Ticked, isAhead = false): TaskStatus {
  const letter = useSyncExternalStore(ticks.subscribe, () => unsentTick(item.key));
  const [lateId, setLateId] = useState<string>();
  const id = letter?.id;
  useEffect(() => {
    if (!id) return;
    const timer = setTimeout(() => setLateId(id), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [id]);
  const isShown = letter && (isAhead || letter.hasFailed || id === lateId);
  return (isShown ? letter.input.taskPartialInput : item).status ?? TaskStatus.pending;
}
