import type { HostInstance } from 'react-native';

export function setInert(view: HostInstance | null, isInert: boolean): void {
  if (view) (view as unknown as HTMLElement).inert = isInert;
}
