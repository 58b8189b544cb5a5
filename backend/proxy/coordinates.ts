import { HttpError } from '../http.ts';
import type { Coordinates } from './weatherSource.ts';

const RADIANS = Math.PI / 180;
const EARTH_RADIUS_KM = 6371;

function readNumber(text: string | null | undefined, lowest: number, highest: number): number {
  const value = Number(text?.trim() || Number.NaN);
  if (value >= lowest && value <= highest) return value;
  throw new HttpError(400, `"${text ?? ''}" doesn't lie between ${lowest} and ${highest}`);
}

export const readCoordinates = (
  latitude: string | null | undefined,
  longitude: string | null | undefined,
): Coordinates => ({
  latitude: readNumber(latitude, -90, 90),
  longitude: readNumber(longitude, -180, 180),
});

export function readCount(text: string | null, highest: number): number {
  const count = readNumber(text, 1, highest);
  if (!Number.isInteger(count)) throw new HttpError(400, `"${text}" is no whole number`);
  return count;
}

export function kilometresBetween(one: Coordinates, other: Coordinates): number {
  const half = (from: number, to: number) => Math.sin(((to - from) * RADIANS) / 2) ** 2;
  const share =
    half(one.latitude, other.latitude) +
    Math.cos(one.latitude * RADIANS) *
      Math.cos(other.latitude * RADIANS) *
      half(one.longitude, other.longitude);
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(share));
}
