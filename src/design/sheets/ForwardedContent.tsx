import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createValueCell, type ValueCell } from '../primitives/createValueCell';

/**
 * Hands content to the sheet host within the same update. The host's own way is a moment late, and a text field
 * then loses letters of people who type fast.
 */
export function useForwardedContent(children: ReactNode): ValueCell<ReactNode> {
  const [cell] = useState(() => createValueCell(children));
  useLayoutEffect(() => cell.write(children), [cell, children]);
  return cell;
}

export function ForwardedContent({ cell }: { cell: ValueCell<ReactNode> }) {
  return useSyncExternalStore(cell.watch, cell.read, cell.read);
}
