import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { Settings } from '@/core/state/settingsDefaults';

/** Switches of one device for what is still being built. */
export type FeatureName = keyof Settings['featureFlags'];

export const checkFeatureFlag = (name: FeatureName): boolean =>
  getSettingsValue('featureFlags')[name] === true;

export function toggleFeatureFlag(name: FeatureName): void {
  const flags = getSettingsValue('featureFlags');
  saveLocalSettings({ featureFlags: { ...flags, [name]: !flags[name] } });
}
