import type { ReactNode } from 'react';

export interface TopLayerProps {
  /** While there is something to see. */
  visible?: boolean;
  /** Screen readers pass over what lies behind. */
  isModal?: boolean;
  children?: ReactNode;
}
