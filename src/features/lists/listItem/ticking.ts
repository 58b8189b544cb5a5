import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { afterPause } from '@/core/timing/throttle';

/** Longer than most people take from one tick to the next. */
const PAUSE_MS = 2000;

const isTicking = makeVar(false);
const endTicking = () => void isTicking(false);
const endAfterPause = afterPause(endTicking, PAUSE_MS);

/** What is ticked keeps its place until the next thing has been ticked, else that would be another one by then. */
export function keepPlaces(): void {
  isTicking(true);
  endAfterPause();
}

export const untilPlacesChange = () =>
  new Promise<void>((resolve) => (isTicking() ? isTicking.onNextChange(() => resolve()) : resolve()));

/** The rows of a list, as they were while somebody ticks one after the other. Another subject shows at once. */
export function useKeptPlaces<Rows>(rows: Rows, subject: string): Rows {
  const isKept = useReactiveVar(isTicking);
  const [kept, keep] = useState(rows);
  if (kept !== rows && (!isKept || kept === undefined)) keep(rows);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the subject
  useEffect(() => endTicking, [subject]);
  return isKept ? kept : rows;
}
