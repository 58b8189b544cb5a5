import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

export function watchDimensions(onChange: () => void): () => void {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

const read = () => Dimensions.get('window');

/** Unlike react-native's own, it doesn't have all that uses it drawn twice at the first press in a browser. */
export const useWindowDimensions = () => useSyncExternalStore(watchDimensions, read);
