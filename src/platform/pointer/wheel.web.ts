import type { HostInstance } from 'react-native';

/** Reports turns of the wheel over a view, which then doesn't scroll the page. */
export function watchWheel(view: HostInstance | null, onTurn: (delta: number) => void): () => void {
  const node = view as unknown as HTMLElement | null;
  const listener = (event: WheelEvent) => {
    event.preventDefault();
    onTurn(event.deltaY);
  };
  node?.addEventListener('wheel', listener, { passive: false });
  return () => node?.removeEventListener('wheel', listener);
}
