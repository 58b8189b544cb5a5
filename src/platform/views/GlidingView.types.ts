import type { Ref } from 'react';
import type { HostInstance, ViewProps } from 'react-native';

export interface GlidingViewProps extends Omit<ViewProps, 'ref'> {
  ref?: Ref<HostInstance>;
  /** Moves to a new `transform` instead of jumping there. */
  isGliding: boolean;
}

export const GLIDE_MILLISECONDS = 180;
