import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '../theme/tokens';

/** The safe-area insets, with room at the bottom also where the device needs none. */
export function usePlatformInsets() {
  const insets = useSafeAreaInsets();
  return { ...insets, bottom: insets.bottom || spacing.m };
}
