import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { openSheets } from '@/design/sheets/openSheets';
import { outcomes, ticks } from '@/features/tools/ticks/ticks';
import { TaskStatus } from '@/graphql/operations.generated';
import { isSectionKey } from '../data/grouping';
import { isNewRow } from '../quickAdd/newRow';

/** Longer than most people take from one tick to the next. */
const PAUSE_MS = 2500;
/**
 * Whoever has ticked twice in such a time goes through the list, some slower than others. A tap between the two may have
 * been lost on a row that had just moved.
 */
const SERIES_MS = 6000;

/** A notice with "Undo" goes after this time. */
const NOTICE_MS = 3000;

const isStill = makeVar(false);
let end: ReturnType<typeof setTimeout> | undefined;
let endsAt = 0;
let lastTime = Number.NEGATIVE_INFINITY;

/** For whoever does something else in the list, and looks for it there. */
export function endStandstill(): void {
  lastTime = Number.NEGATIVE_INFINITY;
  endsAt = 0;
  isStill(false);
}
const endAfterwards = () => endStandstill;
openSheets.watch(endStandstill);

/**
 * Rows keep their places until the next thing has been ticked, else that would be another one by then. Whoever types
 * takes longer to get there.
 */
export function standStill(isTyping = false): void {
  if (!isStill()) outcomes({});
  const now = performance.now();
  endAfter(isTyping || now - lastTime < SERIES_MS ? SERIES_MS : PAUSE_MS);
  lastTime = now;
  isStill(true);
}

/** Not before the ticks have an answer: whoever takes one back then still finds its row. */
function endAfter(pause: number): void {
  const isAnyOnItsWay = () => ticks.all().some(({ state, hasFailed }) => state === 'waiting' && !hasFailed);
  const now = performance.now();
  endsAt = Math.max(endsAt, now + pause);
  clearTimeout(end);
  end = setTimeout(() => (isAnyOnItsWay() ? endAfter(PAUSE_MS) : isStill(false)), endsAt - now);
}

/** What a notice offers to take back leaves with that notice. */
export function standWhileOffered(): void {
  if (isStill()) endAfter(NOTICE_MS);
}

interface Entry {
  key: string;
  status?: TaskStatus | null | undefined;
}

interface Answer<Row> {
  rows: readonly Row[];
  /** Behind the last row there are others, which aren't loaded. */
  hasMore: boolean;
  /** Of what leaves the list. */
  leftStatus?: TaskStatus;
}

type Outcomes = ReturnType<typeof outcomes>;

/**
 * The newest answer in the order of the rows that are `shown`. What has left it stands there as ticked, maybe by
 * somebody else; what others add comes last.
 */
export function inStandingOrder<Row extends Entry>(
  shown: readonly Row[],
  { rows, hasMore, leftStatus = TaskStatus.complete }: Answer<Row>,
  made: Outcomes = {},
): Row[] {
  const current = new Map(rows.map((row) => [row.key, row]));
  const lastPlace = shown.findIndex(({ key }) => key === rows.at(-1)?.key);
  const hasSlippedOff = (place: number) => hasMore && lastPlace >= 0 && place > lastPlace;
  const stayed = shown.flatMap((row, place) => {
    const outcome = made[row.key];
    const same = current.get(row.key) ?? current.get(outcome?.key ?? '');
    if (same || isSectionKey(row.key)) return same ?? row;
    // What was typed and taken back again.
    if (isNewRow(row) && !outcome) return [];
    return { ...row, status: outcome?.status ?? (hasSlippedOff(place) ? row.status : leftStatus) };
  });
  // What was typed and its saved item may both have been shown: it keeps the first of the two places.
  const placed = new Map(stayed.map((row) => [row.key, row]));
  const standing = [...placed.values()];
  const ownKeys = new Set(Object.values(made).map(({ key }) => key));
  rows.forEach((row, index) => {
    if (placed.has(row.key) || isSectionKey(row.key)) return;
    const isOwn = isNewRow(row) || ownKeys.has(row.key);
    const above = rows[index - 1]?.key;
    standing.splice(isOwn ? standing.findIndex(({ key }) => key === above) + 1 : standing.length, 0, row);
  });
  return standing;
}

const orderOf = (rows: readonly Entry[]) => rows.map(({ key }) => key).join();

/** The rows to draw: while somebody ticks, none moves under their finger. Another subject shows at once. */
export function useStandstill<Row extends Entry>(answer: Answer<Row>, subject: string): readonly Row[] {
  const made = useReactiveVar(outcomes);
  const [last, setLast] = useState({ rows: answer.rows, subject });
  const isKept = useReactiveVar(isStill) && last.subject === subject && last.rows.length > 0;
  const rows = isKept ? inStandingOrder(last.rows, answer, made) : answer.rows;
  if (last.subject !== subject || orderOf(last.rows) !== orderOf(rows)) setLast({ rows, subject });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the subject
  useEffect(endAfterwards, [subject]);
  useFocusEffect(endAfterwards);
  return rows;
}
