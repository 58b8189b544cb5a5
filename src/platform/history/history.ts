import type { Steps } from './history.types';

/** Links reach an app through the system. */
export const startPath = (): string | undefined => undefined;

/** The back button of a phone needs no list of what was shown. */
export const followSteps =
  (_steps: Steps): (() => void) =>
  () => {};
