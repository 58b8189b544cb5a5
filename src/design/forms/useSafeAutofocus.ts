import { useState } from 'react';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { onceAnswered } from '@/core/state/dialogs';
import { onLostLetter } from '@/platform/keyboard/onLostLetter';

interface Wish {
  autofocus?: boolean | undefined;
  /** Gets a letter that nothing took. Gives true if it writes that itself. */
  focus: (letter?: string) => unknown;
  blur: () => void;
}

/**
 * Focuses a field, or takes its focus, once: after the screen has come to rest, by the last wish until then. Whoever
 * types before has waited long enough, and whoever answers a question does so first.
 */
export function useSafeAutofocus() {
  const [settle] = useState(createSettler);
  return settle;
}

function createSettler() {
  let wanted = false;
  let isDone = false;
  let stopHearing = () => {};
  return ({ autofocus = false, focus, blur }: Wish): void => {
    wanted = autofocus;
    stopHearing();
    stopHearing = onLostLetter((letter) => {
      if (!wanted) return false;
      isDone = true;
      return focus(letter) === true;
    });
    setTimeout(() => {
      if (isDone) return;
      stopHearing();
      isDone = true;
      if (!wanted) blur();
      else onceAnswered(focus);
    }, USE_EFFECT_TIMEOUT);
  };
}
