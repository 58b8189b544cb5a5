import type { ReactNode } from 'react';

export interface ModalLayerProps {
  label?: string | undefined;
  /** Off while what it shows fades out: the focus is back where it was, touches are still held off. */
  active?: boolean;
  /** The id of the part that gets the focus first; without it, the first that can have it. */
  initialFocusId?: string;
  /** The system's way back; Escape is heard by `onEscape`. */
  onBack?: (() => void) | undefined;
  children: ReactNode;
}
