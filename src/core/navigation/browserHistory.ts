import type { NavigationState, PartialState } from '@react-navigation/native';
import { followSteps } from '@/platform/history/history';
import { linking, openPath } from './linking';
import { navigationRef } from './navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/** How often one can go back: a tab remembers where it was opened from, a stack what lies beneath, with its own steps. */
export function countSteps({ routes, index = routes.length - 1, history }: State): number {
  const open = history ? routes.slice(index, index + 1) : routes.slice(0, index + 1);
  const inner = open.map(({ state }) => (state ? countSteps(state) : 0));
  return inner.reduce((sum, steps) => sum + steps, history ? history.length - 1 : index);
}

const shown = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** Brings the browser's address and its way back in line with the screens. */
export const followInBrowser = followSteps({
  count: () => {
    const state = shown();
    return state ? countSteps(state) : 0;
  },
  path: () => {
    const state = shown();
    return state && linking.getPathFromState?.(state, undefined);
  },
  goBack: () => navigationRef.goBack(),
  open: openPath,
});
