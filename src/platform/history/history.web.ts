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
  /** The entry that the browser is on its way to. */
  let aim: number | undefined;
  // What lies on top of the first screen closes before the app is left.
  const wanted = () => Math.max(count(), hasEscape() ? 1 : 0);

  const moveTo = (step: number) => {
    aim = step;
    window.history.go(step - here);
  };
  const follow = () => {
    const address = path();
    if (aim !== undefined || address === undefined) return;
    const steps = wanted();
    if (steps < here) {
      moveTo(steps);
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
    const last = here;
    here = state?.step ?? here;
    // Pressed while the browser was still moving, the button means one step back from where it would be.
    const before = aim ?? last;
    const step = before + here - last;
    const isThere = here === aim;
    aim = undefined;
    if (isThere) {
      follow();
      return;
    }
    if (step > before) open(startPath() as string);
    else goBackTo(step);
    // Something is still open, or asks whether it may close.
    if (step < before && wanted() > here) moveTo(Math.min(wanted(), before));
    else follow();
  });
  watchEscape(follow);
  return follow;
}
