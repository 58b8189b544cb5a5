import { expect, test } from 'vitest';
import { cropInPixels, validateCropData } from '@/media/uploads/imageCrop';
import { centreImage, fitImage, getCropDetails, type Placement, settlePlacement } from './viewerGeometry';

const phone = { width: 390, height: 844 };
const frame = { x: 0, y: (844 - 219.375) / 2, width: 390, height: 219.375 };
const still = { scale: 1, x: 0, y: 0 };

function show(width: number, height: number) {
  const size = fitImage({ width, height }, phone, true);
  return { ...size, ...centreImage(size, phone) };
}

test.each<[string, [number, number], Placement, [number, number, number, number]]>([
  ['untouched: the middle band', [3000, 2000], still, [0, 156, 3000, 1688]],
  [
    'untouched and upright: the middle, however late the image came',
    [3000, 4000],
    still,
    [0, 1156, 3000, 1688],
  ],
  ['lower than the frame: its whole height', [3000, 1000], still, [0, 0, 3000, 1000]],
  ['zoomed twice: the middle half', [3000, 2000], { scale: 2, x: 0, y: 0 }, [750, 578, 1500, 844]],
  [
    'dragged beyond its left edge: as it comes to rest',
    [3000, 2000],
    { scale: 2, x: 500, y: 0 },
    [0, 578, 1500, 844],
  ],
  ['pinched beyond the limit', [3000, 2000], { scale: 9, x: 0, y: 0 }, [1125, 789, 750, 422]],
])('cuts out what the frame shows, %s', (_, [width, height], placement, expected) => {
  const details = getCropDetails(show(width, height), frame, placement);
  const cut = validateCropData(cropInPixels(details, { width, height }), width, height);
  expect(Object.values(cut)).toEqual(expected);
});

test('a moved image slides back until it covers the frame, and stays where it does', () => {
  const fitted = show(3000, 2000);
  expect(settlePlacement(fitted, frame, { scale: 2, x: 40, y: -20 })).toEqual({ scale: 2, x: 40, y: -20 });
  expect(settlePlacement(fitted, frame, { scale: 2, x: -300, y: 0 })).toEqual({ scale: 2, x: -97.5, y: 0 });
  expect(settlePlacement(show(3000, 1000), frame, { scale: 1, x: 0, y: 30 }).y).toBe(0);
});

test('a rectangle that sticks out is cut at the right and the bottom only', () => {
  const rectangle = { originX: -20, originY: 10, width: 300, height: 200 };
  expect(validateCropData(rectangle, 250, 400)).toEqual({ originX: 0, originY: 10, width: 250, height: 200 });
});
