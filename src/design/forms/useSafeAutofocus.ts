import { useState } from 'react';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { currentDialog } from '@/core/state/dialogs';

interface Wish {
  autofocus?: boolean | undefined;
  focus: () => void;
  blur: () => void;
}

/**
 * Focuses a field, or takes its focus, once: after the screen has come to rest, by the last wish until then. Whoever
 * answers a question by then keeps the focus there.
 */
export function useSafeAutofocus() {
  const [settle] = useState(createSettler);
  return settle;
}

function createSettler() {
  let wanted = false;
  let isDone = false;
  return ({ autofocus = false, focus, blur }: Wish): void => {
    wanted = autofocus;
    setTimeout(() => {
      if (isDone) return;
      isDone = true;
      if (!wanted) blur();
      else if (!currentDialog()) focus();
    }, USE_EFFECT_TIMEOUT);
  };
}
