import type { ReactNode } from 'react';

const ROOM = 12;
const style = { display: 'flex', padding: ROOM, margin: -ROOM, cursor: 'pointer' };

/** Lets a finger miss a small control by a little: a press on a label is one on what it holds. */
export const TouchRoom = ({ children }: { children: ReactNode }) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the control is among the children
  <label style={style}>{children}</label>
);
