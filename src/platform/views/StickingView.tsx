import type { ComponentType } from 'react';
import type { StickingViewProps } from './StickingView.types';

/** Phones move views with a scroll by themselves. */
export const StickingView: ComponentType<StickingViewProps> | undefined = undefined;
