import type { ReactNode } from 'react';

export interface AboveKeyboardProps {
  /** How much the children leave free at their bottom edge, for what people use there. */
  edge?: number;
  children: ReactNode;
}
