import type { HostInstance } from 'react-native';

/** A phone gives a drag all that the finger does. */
export function keepHeldPointer(
  _view: HostInstance,
  _isHolding: () => boolean,
  _listsGoOn?: boolean,
): () => void {
  return () => {};
}
