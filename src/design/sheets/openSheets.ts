import { createValueCell } from '../primitives/createValueCell';

/** How many are open. Notices wait until there are none: they would lie over the choices. */
export const openSheets = createValueCell(0);
