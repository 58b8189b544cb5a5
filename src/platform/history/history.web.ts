import { hasEscape, pressEscape, watchEscape } from '../keyboard/escape.web';
import type { Steps } from './history.types';

export const startPath = (): string | undefined => window.location.pathname + window.location.search;

/**
 * Gives the browser one entry for each step back that the app has, so that its button, or a swipe, does what the back
 * button of a phone does: what lies on top closes, a form asks, and a screen that was finished is passed over.
 * The function that it gives is called whenever the screens have changed.
 */
export function followSteps({ count, path, goBack, open }: Steps): () => void {
  let here: number = window.history.state?.step ?? 0;
  let isMoving = false;
  // What lies on top of the first screen closes before the app is left.
  const wanted = () => Math.max(count(), hasEscape() ? 1 : 0);

  /** The browser gets there a moment later. */
  const move = (by: number) => {
    isMoving = true;
    window.history.go(by);
  };
  const follow = () => {
    const address = path();
    if (isMoving || address === undefined) return;
    const steps = wanted();
    if (steps < here) {
      move(steps - here);
      return;
    }
    window.history.replaceState({ step: here }, '', address);
    while (here < steps) {
      here += 1;
      window.history.pushState({ step: here }, '', address);
    }
  };
  const goBackTo = (step: number) => {
    for (let last = Infinity; wanted() > step && wanted() < last; ) {
      last = wanted();
      if (hasEscape()) pressEscape();
      else goBack();
    }
  };

  window.addEventListener('popstate', ({ state }) => {
    const before = here;
    here = state?.step ?? here;
    if (isMoving) {
      isMoving = false;
      follow();
      return;
    }
    if (here > before) open(startPath() as string);
    else goBackTo(here);
    // Something is still open, or asks whether it may close.
    if (here < before && wanted() > here) move(Math.min(wanted(), before) - here);
    else follow();
  });
  watchEscape(follow);
  return follow;
}
