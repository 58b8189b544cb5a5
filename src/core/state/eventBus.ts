// Hands results from one screen to another. What nobody hears waits, one payload for each name, for a listener.
type Listener<T> = (payload: T) => void;

const listeners = new Map<string, readonly Listener<never>[]>();
const pending = new Map<string, unknown>();

export function addListener<T = unknown>(name: string, listener: Listener<T>): () => void {
  listeners.set(name, [...(listeners.get(name) ?? []), listener as Listener<never>]);
  if (pending.has(name)) {
    const payload = pending.get(name) as T;
    pending.delete(name);
    listener(payload);
  }
  return () => {
    listeners.set(
      name,
      (listeners.get(name) ?? []).filter((other) => other !== listener),
    );
  };
}

export function emitEvent(name: string, payload?: unknown): void {
  const heard = listeners.get(name) ?? [];
  if (heard.length === 0) pending.set(name, payload);
  for (const listener of heard) (listener as Listener<unknown>)(payload);
}
