import type { TopLayerProps } from './TopLayer.types';

/** What the root draws last is above all screens. */
export const TopLayer = ({ children }: TopLayerProps) => children;
