export interface ValueCell<Value> {
  read: () => Value;
  write: (value: Value) => void;
  watch: (watcher: () => void) => () => void;
}

/** A value that one component writes and others read, without a common parent that redraws. */
export function createValueCell<Value>(value: Value): ValueCell<Value> {
  let current = value;
  const watchers = new Set<() => void>();
  return {
    read: () => current,
    write: (next) => {
      current = next;
      for (const watcher of watchers) watcher();
    },
    watch: (watcher) => {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
  };
}
