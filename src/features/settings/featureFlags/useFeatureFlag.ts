import { useReactiveSettings } from '@/core/state/settings';
import { FeatureFlagGate } from './FeatureFlagGate';
import { type FeatureName, toggleFeatureFlag } from './featureFlags';

/** The switches of this device, read anew when one of them changes. */
export function useFeatureFlag() {
  const flags = useReactiveSettings('featureFlags');
  const check = (name: FeatureName) => flags[name] === true;
  return { FeatureFlag: { check, toggle: toggleFeatureFlag, Gate: FeatureFlagGate } };
}
