import { useEffect } from 'react';
import { createValueCell } from '../primitives/createValueCell';

/** How many are open. Notices wait until there are none: they would lie over the choices. */
export const openSheets = createValueCell(0);

/** For whatever slides up from the bottom edge of a screen. */
export function useOpenSheet(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    openSheets.write(openSheets.read() + 1);
    return () => openSheets.write(openSheets.read() - 1);
  }, [isOpen]);
}
