import { expect, test } from 'vitest';
import { surfaceOf } from './useSurface';

const size = (text: string) => {
  const [width = 0, height = 0] = text.split('x').map(Number);
  return { width, height };
};

test.each([
  ['a phone', '390x844', '390x844', 'phone'],
  ['a phone on its side', '844x390', '844x390', 'phone'],
  ['a tablet', '820x1180', '820x1180', 'tabletPortrait'],
  ['a tablet with its keyboard', '820x560', '820x1180', 'tabletPortrait'],
  ['a tablet on its side with its keyboard', '1180x380', '1180x820', 'tabletLandscape'],
  ['a tablet on its side whose screen keeps its sides', '1180x380', '820x1180', 'tabletLandscape'],
  ['a narrow window', '500x900', '1920x1080', 'phone'],
  ['a high window', '800x1000', '1920x1080', 'tabletPortrait'],
])('%s', (_, window, screen, surface) => {
  expect(surfaceOf(size(window), size(screen))).toBe(surface);
});
