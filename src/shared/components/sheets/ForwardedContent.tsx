import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react';

export interface ContentCell {
  read: () => ReactNode;
  write: (content: ReactNode) => void;
  watch: (watcher: () => void) => () => void;
}

function createCell(): ContentCell {
  let content: ReactNode = null;
  const watchers = new Set<() => void>();
  return {
    read: () => content,
    write: (next) => {
      content = next;
      for (const watcher of watchers) watcher();
    },
    watch: (watcher) => {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
  };
}

/**
 * Hands content to the sheet host within the same update. The host's own way is a moment late, and a text field
 * then loses letters of people who type fast.
 */
export function useForwardedContent(children: ReactNode): ContentCell {
  const [cell] = useState(createCell);
  useLayoutEffect(() => cell.write(children), [cell, children]);
  return cell;
}

export function ForwardedContent({ cell }: { cell: ContentCell }) {
  return useSyncExternalStore(cell.watch, cell.read, cell.read);
}
