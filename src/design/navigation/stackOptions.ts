import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useDefaultScreenOptions } from './screenOptions';

/** For a screen that installs a header of its own, or has none. */
export const ownHeader: NativeStackNavigationOptions = { headerShown: true, header: () => null };

export const useModalOptions = () =>
  useDefaultScreenOptions({
    presentation: 'modal',
    headerShown: true,
    headerShadowVisible: false,
    headerBackVisible: false,
    gestureEnabled: true,
  });
