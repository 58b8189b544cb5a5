import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { otherStatus } from './useEditTaskStatus';

/** Longer than most people take from one tick to the next. */
const PAUSE_MS = 2500;
/**
 * Whoever has ticked twice in such a time goes through the list, some slower than others. A tap between the two may have
 * been lost on a row that had just moved.
 */
const SERIES_MS = 6000;

const isTicking = makeVar(false);
/** For whoever does something else in the list, and looks for it there. */
export const endTicking = () => void isTicking(false);
const endAfterwards = () => endTicking;
let end: ReturnType<typeof setTimeout> | undefined;
let lastTick = Number.NEGATIVE_INFINITY;

/** What is ticked keeps its place until the next thing has been ticked, else that would be another one by then. */
export function keepPlaces(): void {
  const now = Date.now();
  clearTimeout(end);
  end = setTimeout(endTicking, now - lastTick < SERIES_MS ? SERIES_MS : PAUSE_MS);
  lastTick = now;
  isTicking(true);
}

export const untilPlacesChange = () =>
  new Promise<void>((resolve) => (isTicking() ? isTicking.onNextChange(() => resolve()) : resolve()));

/** What a list shows, as it was, while somebody ticks one after the other. Another subject shows at once. */
export function useKeptPlaces<Rows>(rows: Rows, subject: string): Rows {
  const isKept = useReactiveVar(isTicking);
  const [kept, keep] = useState(rows);
  if (kept !== rows && (!isKept || kept === undefined)) keep(rows);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the subject
  useEffect(endAfterwards, [subject]);
  useFocusEffect(endAfterwards);
  return isKept ? kept : rows;
}

/** Rows that keep their places. Those that have left the list meanwhile were ticked, maybe by somebody else. */
export function withTicks(
  kept: ListItemRecord[],
  current: readonly ListItemRecord[] | null | undefined,
): ListItemRecord[] {
  if (!current || kept === current) return kept;
  const keys = new Set(current.map(({ key }) => key));
  return kept.map((row) => (keys.has(row.key) ? row : { ...row, status: otherStatus(row.status) }));
}
