import type { HostInstance } from 'react-native';

/** Keeps keys out of what lies beside the screen. Phones need no more than `aria-hidden`. */
export function setInert(_view: HostInstance | null, _isInert: boolean): void {}
