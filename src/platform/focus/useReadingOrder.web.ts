import { type RefObject, useLayoutEffect } from 'react';
import type { HostInstance } from 'react-native';

const placeOf = (row: Element) => Number(row.ariaPosInSet);

/** Moves as few rows as it can, and never the one with the focus, which would lose it. */
function sortRows(rows: HTMLCollection): void {
  const sorted = [...rows].sort((one, other) => placeOf(one) - placeOf(other));
  const focused = sorted.findIndex((row) => row.contains(document.activeElement));
  const settled = sorted.findIndex((row, index) => row.nextElementSibling === sorted[index + 1]);
  const fixed = Math.max(0, focused < 0 ? settled : focused);
  for (let index = fixed - 1; index >= 0; index -= 1) {
    const [row, next] = sorted.slice(index) as [Element, Element];
    if (row.nextElementSibling !== next) next.before(row);
  }
  for (let index = fixed + 1; index < sorted.length; index += 1) {
    const [last, row] = sorted.slice(index - 1) as [Element, Element];
    if (last.nextElementSibling !== row) last.after(row);
  }
}

/** Keys and screen readers take the rows as they stand in the page, where a reused row stands anywhere. */
export function useReadingOrder(row: RefObject<HostInstance | null>, index: number) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a row that is used again has another place
  useLayoutEffect(() => {
    const list = (row.current as HTMLElement | null)?.parentElement;
    if (list) sortRows(list.children);
  }, [row, index]);
  return { 'aria-posinset': index + 1 };
}
