import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** Inputs of a row in a list that reuses its rows. Phones read them by where they lie. */
export const useReadingOrder = (_row: RefObject<HostInstance | null>, _index: number) => ({});
