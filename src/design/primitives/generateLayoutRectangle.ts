import type { LayoutRectangle } from 'react-native';

export const generateLayoutRectangle = (fields?: Partial<LayoutRectangle>): LayoutRectangle => ({
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  ...fields,
});
