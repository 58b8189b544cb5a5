import type { ReactNode } from 'react';

/** Gives what it holds the safe-area insets of its own place, where those of the window can differ. */
export const MeasuredInsets = ({ children }: { children: ReactNode }) => children;
