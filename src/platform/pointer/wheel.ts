import type { HostInstance } from 'react-native';

/** Phones have no wheel. */
export const watchWheel =
  (_view: HostInstance | null, _onTurn: (delta: number) => void): (() => void) =>
  () => {};
