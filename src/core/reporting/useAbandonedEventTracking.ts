import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { Analytics } from './analytics';

/** Reports that people left the app while the calling screen was in front. */
export function useAbandonedEventTracking(
  eventName: string,
  properties?: object | (() => object | undefined),
): void {
  useHandleAppStateChange({
    removeOnBlur: true,
    onBackgrounded: () =>
      Analytics.track(eventName, typeof properties === 'function' ? properties() : properties),
  });
}
