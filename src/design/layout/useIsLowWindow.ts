import { useWindowDimensions } from './useWindowDimensions';

const LOW_WINDOW = 500;

/** Low, with room for three things side by side. */
export function useIsSideways(): boolean {
  const { width } = useWindowDimensions();
  return useIsLowWindow() && width > 640;
}

/** On a phone held sideways, what else stands above the content would leave no room for it. */
export const useIsLowWindow = (): boolean => useWindowDimensions().height < LOW_WINDOW;
