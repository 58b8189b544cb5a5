import { useState } from 'react';
import type { ToolRecord } from '@/features/tools/toolRecord';

/** Which of the tools on screen are picked, while people pick some. */
export function useToolSelection<Tool extends ToolRecord>(tools: readonly Tool[] = []) {
  const [ids, setIds] = useState<readonly string[]>();
  // Somebody else may have taken one away.
  const selected = tools.filter(({ id }) => ids?.includes(id));
  const hasAll = selected.length === tools.length;
  return {
    isOn: ids !== undefined,
    selected,
    hasAll,
    begin: () => setIds([]),
    end: () => setIds(undefined),
    toggle: (id: string) =>
      setIds((old = []) => (old.includes(id) ? old.filter((other) => other !== id) : [...old, id])),
    toggleAll: () => setIds(hasAll ? [] : tools.map(({ id }) => id)),
  };
}
