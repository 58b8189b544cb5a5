import { hideAsync } from 'expo-splash-screen';
import { useEffect } from 'react';

/** The start keeps the splash screen up until the first real screen is there. */
export function useHideSplashScreen(): void {
  useEffect(() => {
    hideAsync().catch(() => {});
  }, []);
}
