import type { ReactNode, RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

export interface StickingViewProps {
  /** What scrolls around it. */
  rows: RefObject<ScrollViewInstance | null> | undefined;
  /**
   * How far it is moved at some offsets, the least first. Between them it moves evenly, beyond
   * them not at all.
   */
  stops: readonly { offset: number; shift: number }[];
  /** The scroll goes from left to right. */
  isSideways: boolean;
  children: ReactNode;
}
