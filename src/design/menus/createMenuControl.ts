import { wait } from '@/core/timing/wait';

const OPENING_DELAY_MS = 100;
const CLOSING_MS = 350;

/** When a menu opens and closes. */
export function createMenuControl(setOpen: (isOpen: boolean) => void) {
  let opening: ReturnType<typeof setTimeout> | undefined;
  let isChosen = false;

  const cancelOpening = () => {
    clearTimeout(opening);
    opening = undefined;
  };
  const open = () => {
    cancelOpening();
    opening = setTimeout(() => {
      opening = undefined;
      isChosen = false;
      setOpen(true);
    }, OPENING_DELAY_MS);
  };
  /** Settles when the menu has had the time to close. */
  const hide = () => {
    cancelOpening();
    setOpen(false);
    return wait(CLOSING_MS);
  };
  /** Closes the menu, then acts. Of several presses on its rows the first one counts. */
  const choose = async (action: (() => void) | undefined) => {
    if (isChosen) return;
    isChosen = true;
    await hide();
    action?.();
  };
  return { open, hide, choose, cancelOpening, isOpening: () => opening !== undefined };
}
