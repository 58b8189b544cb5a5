import type { ReactNode } from 'react';
import { useReactiveSettings } from '@/core/state/settings';
import type { FeatureName } from './featureFlags';

interface FeatureFlagGateProps {
  feature: FeatureName;
  children?: ReactNode;
}

/** Shows its content while the feature is switched on. */
export const FeatureFlagGate = ({ feature, children }: FeatureFlagGateProps) =>
  useReactiveSettings('featureFlags')[feature] === true ? children : null;
