import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { forecast, hourly } from './forecast';
import { convertTemperatureUnits } from './temperature';

process.env.TZ = 'America/New_York';

const CAPE_MAY = {
  placeId: 'cape-may',
  name: 'Cape May',
  description: 'Cape May, New Jersey',
  latitude: 38.94,
  longitude: -74.91,
};
const sky = [{ description: 'rain', icon: '10d' }];
const main = { temp: 293.15, feels_like: 293.15, temp_min: 283.15, temp_max: 303.15 };
const dayAt = (time: string, kelvin = 293.15) => ({
  dt: Date.parse(time) / 1000,
  temp: { day: kelvin, min: 283.15, max: 303.15 },
  feels_like: { day: kelvin },
  weather: sky,
  pop: 0.456,
});
const hourAt = (time: string) => ({ dt: Date.parse(time) / 1000, main, weather: sky, pop: 0 });

const network = vi.fn<typeof fetch>();
const answer = (body: unknown, status = 200) =>
  network.mockImplementation(async () => Response.json(body, { status }));
const setUnit = (temperatureUnit: 'C' | 'F') =>
  saveLocalSettings({ weather: { ...getSettingsValue('weather'), temperatureUnit } });

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-05-12T14:00:00Z') });
  vi.stubGlobal('fetch', network);
  network.mockClear();
  setUnit('F');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['K', 'C', 273.15, 0],
  ['K', 'F', 273.15, 32],
  ['K', 'C', 300, 27],
  ['K', 'F', 300, 80],
  ['K', 'F', 0, -460],
  ['F', 'C', 71, 22],
  ['C', 'F', 22, 72],
  ['C', 'C', 2.5, 3],
  ['C', 'C', -2.5, -2],
] as const)('%s to %s: %f is %i', (from, to, input, converted) => {
  expect(convertTemperatureUnits({ from, to, input, precision: 0 })).toBeCloseTo(converted, 5);
});

test('an answer serves for 15 minutes, in whichever unit is chosen', async () => {
  answer({ main, weather: sky });
  const ask = (more = {}) => forecast({ viewDate: new Date(), location: CAPE_MAY, cacheId: 'tile', ...more });
  expect(await ask()).toMatchObject({ temp: 68, minTemp: 50, maxTemp: 86, icon: '10d', pop: 0 });
  setUnit('C');
  expect(await ask()).toMatchObject({ temp: 20, temperatureUnit: 'C' });
  vi.setSystemTime(Date.now() + 15 * 60_000);
  await ask();
  expect(network).toHaveBeenCalledTimes(1);
  await ask({ bypassCache: true });
  expect(network).toHaveBeenCalledTimes(2);
  vi.setSystemTime(Date.now() + 15 * 60_000 + 1);
  await ask();
  expect(network).toHaveBeenCalledTimes(3);
});

test('a failure gives nothing and is asked again', async () => {
  const ask = () => forecast({ viewDate: new Date(), location: CAPE_MAY, cacheId: 'failing' });
  answer({ error: 'Sign in first' }, 401);
  expect(await ask()).toBeUndefined();
  answer({ main, weather: sky });
  expect(await ask()).toMatchObject({ temp: 68 });
});

test('the weeks of the daily map are filled, but not with days that the answer left out', async () => {
  const list = [
    dayAt('2027-05-12T12:00-04:00'),
    dayAt('2027-05-13T12:00-04:00', 0),
    dayAt('2027-05-20T12:00-04:00'),
  ];
  answer({ list });
  const filled = (await forecast({ location: CAPE_MAY, cacheId: 'week' })) ?? {};
  const days = ['11', '10', '09', '12', '20', '21', '22'].map((day) => `2027-05-${day}`);
  expect(Object.keys(filled)).toEqual(['default', ...days]);
  expect([filled['2027-05-09']?.icon, filled['2027-05-12']?.pop]).toEqual(['nodata', 46]);

  const plain = await forecast({ location: CAPE_MAY, cacheId: 'plain', fillWeekView: false });
  expect(Object.keys(plain ?? {})).toHaveLength(3);
  setUnit('C');
  expect((await forecast({ location: CAPE_MAY, cacheId: 'week' }))?.default?.temp).toBe(-18);

  const beyond = { viewDate: new Date('2027-05-25T12:00Z'), location: CAPE_MAY, cacheId: 'day' };
  expect(await forecast(beyond)).toMatchObject({ description: '--', icon: '50d' });
});

test('hours are known for five days, and keep their names when the clocks change', async () => {
  answer({ list: ['05:00', '06:00', '07:00'].map((time) => hourAt(`2027-11-07T${time}:00Z`)) });
  const ask = (viewDate: string) => hourly({ viewDate: new Date(viewDate), location: CAPE_MAY });
  expect(await ask('2027-05-17T00:00-04:00')).toBeUndefined();
  expect(await ask('2027-05-11T23:59-04:00')).toBeUndefined();
  expect(network).not.toHaveBeenCalled();
  const hours = await ask('2027-05-16T00:00-04:00');
  expect(Object.keys(hours ?? {})).toEqual(['default', '2027-11-07 01:00:00', '2027-11-07 02:00:00']);
});
