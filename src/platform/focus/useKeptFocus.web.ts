import { useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

/** Gives the focus to the list itself when the row that had it is drawn no more: keys would scroll nothing. */
export function useKeptFocus() {
  const list = useRef<HostInstance>(null);
  const isInside = useRef(false);
  useLayoutEffect(() => {
    if (isInside.current && document.activeElement === document.body)
      (list.current as HTMLElement | null)?.focus({ preventScroll: true });
  });
  return {
    ref: list,
    tabIndex: -1 as const,
    onFocus: () => {
      isInside.current = true;
    },
    onBlur: () => {
      isInside.current = false;
    },
  };
}
