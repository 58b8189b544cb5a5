import type { ReactNode } from 'react';

/** What phones draw large enough for a finger. */
export const TouchRoom = ({ children }: { children: ReactNode }) => children;
