import { wait } from '@/core/timing/wait';
import type { InScreenSheet, PresentedSheet } from '../sheets/sheetTypes';

const OPENING_DELAY_MS = 100;
const CLOSING_MS = 350;

/** When a menu opens and closes, whichever kind of sheet it stands on. */
export function createMenuControl() {
  let sheet: InScreenSheet | PresentedSheet | null = null;
  let opening: ReturnType<typeof setTimeout> | undefined;
  let isChosen = false;

  const attach = (next: InScreenSheet | PresentedSheet | null) => {
    sheet = next;
  };
  const cancelOpening = () => {
    clearTimeout(opening);
    opening = undefined;
  };
  const open = () => {
    cancelOpening();
    opening = setTimeout(() => {
      opening = undefined;
      isChosen = false;
      if (sheet) 'expand' in sheet ? sheet.expand() : sheet.present();
    }, OPENING_DELAY_MS);
  };
  /** Settles when the menu has had the time to close. */
  const hide = () => {
    cancelOpening();
    if (sheet) 'close' in sheet ? sheet.close() : sheet.dismiss();
    return wait(CLOSING_MS);
  };
  /** Closes the menu, then acts. Of several presses on its rows the first one counts. */
  const choose = async (action: (() => void) | undefined) => {
    if (isChosen) return;
    isChosen = true;
    await hide();
    action?.();
  };
  return { attach, open, hide, choose, cancelOpening, isOpening: () => opening !== undefined };
}
