import type { LayoutChangeEvent } from 'react-native';
import { type AspectRatio, calculateAspectRatioMultiplier } from '../images/aspectRatio';

interface GivenSize {
  width?: number | undefined;
  height?: number | undefined;
}

export function getWidthAndHeight(containerWidth: number, ratio: AspectRatio, { width, height }: GivenSize) {
  const multiplier = calculateAspectRatioMultiplier(ratio);
  if (width && height) return { width, height };
  if (height) return { width: height * multiplier, height };
  return { width: width || containerWidth, height: (width || containerWidth) / multiplier };
}

export const getContainerDimensions =
  (onMeasured: (size: { width: number; height: number }) => void) =>
  ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    onMeasured({ width: layout.width, height: layout.height });
