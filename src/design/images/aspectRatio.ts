import { Dimensions } from 'react-native';

/** Two whole numbers joined by a colon: "16:9". */
export type AspectRatio = `${number}:${number}`;

export function calculateAspectRatioMultiplier(ratio: AspectRatio): number {
  const [width = '1', height = '1'] = ratio.split(':');
  return Number.parseInt(width, 10) / Number.parseInt(height, 10);
}

export const getAspectHeightFromWidth = (width: number, ratio: AspectRatio = '1:1') =>
  width / calculateAspectRatioMultiplier(ratio);

export const getAspectWidthFromHeight = (height: number, ratio: AspectRatio = '1:1') =>
  height * calculateAspectRatioMultiplier(ratio);

/** For a ratio that must not silently become a square. */
export const dangerouslyCalculateAspectHeightFromWidth = (width: number, ratio: AspectRatio) =>
  width / calculateAspectRatioMultiplier(ratio);

export function getAspectOrientation(ratio: AspectRatio): 'horizontal' | 'vertical' {
  const [width = 1, height = 1] = ratio.split(':').map(Number);
  if (width !== height) return width > height ? 'horizontal' : 'vertical';
  const window = Dimensions.get('window');
  return window.width > window.height ? 'vertical' : 'horizontal';
}
