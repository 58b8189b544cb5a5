import { useState } from 'react';

/** The sections whose items are folded away, as long as the screen is open. */
export function useCollapsedSections() {
  const [collapsed, setCollapsed] = useState<readonly string[]>([]);
  const without = (ids: readonly string[], id: string | undefined) => ids.filter((other) => other !== id);
  return {
    isCollapsed: (id: string) => collapsed.includes(id),
    collapse: (id: string | undefined) => id && setCollapsed((ids) => [...without(ids, id), id]),
    expand: (id: string | undefined) => setCollapsed((ids) => without(ids, id)),
    toggle: (id: string) => setCollapsed((ids) => (ids.includes(id) ? without(ids, id) : [...ids, id])),
  };
}
