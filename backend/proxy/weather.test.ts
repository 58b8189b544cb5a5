import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, test } from 'vitest';
import { type Backend, type Options, startBackend } from '../server.ts';
import { signIn } from '../testing.ts';
import { openMeteoFrom } from './openMeteo.ts';

const started: { close(): unknown }[] = [];
afterEach(async () => {
  for (const server of started.splice(0)) await server.close();
});

interface Hour {
  dt: number;
  main: { temp: number; temp_min: number; temp_max: number };
  weather: { icon: string; description: string }[];
}
interface Day extends Pick<Hour, 'dt' | 'weather'> {
  temp: { day: number; min: number; max: number };
}

/** A backend asked by Nora, whose clock shows this zone's time. */
async function start(now: string, timeZone: string, options: Options = {}) {
  const backend: Backend = await startBackend({ demo: true, now: () => new Date(now), ...options });
  started.push(backend);
  backend.store.table('people').update('person-nora', { timeZone });
  const authorization = `Bearer ${signIn(backend, 'person-nora').access_token}`;
  return async <T>(path: string, headers: Record<string, string> = { authorization }) => {
    const response = await fetch(`${backend.url}/proxy/${path}`, { headers });
    return { status: response.status, body: (await response.json()) as T };
  };
}

const PLACES = [
  'latitude=38.94&longitude=-74.91',
  'latitude=-54.8&longitude=-68.3',
  'latitude=78&longitude=16',
];

test.each([
  ['2027-05-12T14:00:00Z', 'America/New_York'],
  ['2027-01-12T18:40:00Z', 'Asia/Kolkata'],
  ['2027-03-28T00:30:00Z', 'Europe/Berlin'],
])('samples at %s fit together on the clock of %s', async (now, timeZone) => {
  const ask = await start(now, timeZone);
  const clock = new Intl.DateTimeFormat('sv', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  const timeOf = ({ dt }: { dt: number }) => clock.format(dt * 1000);
  for (const place of PLACES) {
    const { body: current } = await ask<Hour>(`weather/current?${place}&limit=1`);
    const { body: days } = await ask<{ list: Day[] }>(`weather/daily?${place}&limit=16`);
    const { body: hours } = await ask<{ list: Hour[] }>(`weather/hourly?${place}&limit=96`);
    const today = clock.format(new Date(now));
    expect(days.list.map(timeOf).filter((time) => time.endsWith(' 12:00:00'))).toHaveLength(16);
    expect(timeOf(days.list[0]!).slice(0, 10)).toBe(today.slice(0, 10));
    expect(hours.list.filter((hour) => timeOf(hour).endsWith(':00:00'))).toHaveLength(96);
    expect(timeOf(hours.list[0]!).slice(0, 13)).toBe(today.slice(0, 13));

    const [{ temp }] = days.list as [Day];
    expect(current.main).toMatchObject({ temp_min: temp.min, temp_max: temp.max });
    expect(current.main.temp).toBeGreaterThanOrEqual(temp.min);
    expect(current.main.temp).toBeLessThanOrEqual(temp.max);
    expect(current.main.temp).toBe(hours.list[0]?.main.temp);
    for (const { main, weather } of hours.list)
      expect(weather[0]?.icon.startsWith('13') && main.temp > 273.15).toBeFalsy();
    for (const { weather } of [...days.list, ...hours.list])
      expect(weather[0]?.description).toContain('Sample');
  }
});

test('places are found by any word, by id and by position', async () => {
  const ask = await start('2027-05-12T14:00:00Z', 'America/New_York');
  const find = async (text: string, more = '') => {
    const path = `places/regions?input=${encodeURIComponent(text)}${more}`;
    return (await ask<{ predictions: { place_id: string; description: string }[] }>(path)).body.predictions;
  };
  expect((await find('cape m'))[0]).toEqual({
    place_id: 'cape-may',
    description: 'Cape May, New Jersey, United States',
  });
  expect((await find('ZURICH'))[0]?.description).toBe('Zürich, Switzerland');
  expect((await find('may')).map(({ place_id }) => place_id)).toContain('cape-may');
  expect([await find(''), await find(' , ')]).toEqual([[], []]);
  const portlands = (await find('portland')).map(({ place_id }) => place_id);
  expect(portlands.sort()).toEqual(['portland-maine', 'portland-oregon']);
  expect((await find('portland', '&location=43.6%2C-70.3'))[0]?.place_id).toBe('portland-maine');

  type Place = { place_id: string; name: string; geometry: { location: object } };
  const withId = async (id: string) =>
    (await ask<{ result?: Place }>(`places/geocode?input=${encodeURIComponent(id)}`)).body.result;
  expect((await withId('portland-maine'))?.name).toBe('Portland');
  expect(await withId('nowhere')).toBeUndefined();
  for (const [position, name] of [
    ['39.0123,-74.8', 'Cape May'],
    ['0.5,-30', '0.50, -30.00'],
  ] as const) {
    const { results } = (
      await ask<{ results: (Place & { address_components: { long_name: string }[] })[] }>(
        `places/reverse-geocode?input=${position}`,
      )
    ).body;
    const [lat, lng] = position.split(',').map(Number);
    expect(results[0]?.geometry.location).toEqual({ lat, lng });
    expect(results[0]?.address_components).toHaveLength(name === 'Cape May' ? 1 : 0);
    expect((await withId(results[0]?.place_id ?? ''))?.name).toBe(name);
  }
});

test('strangers and impossible questions are refused', async () => {
  const ask = await start('2027-05-12T14:00:00Z', 'America/New_York');
  for (const path of [`weather/current?${PLACES[0]}&limit=1`, 'places/regions?input=a', 'places?input=a'])
    expect((await ask(path, {})).status).toBe(401);
  for (const path of [
    'weather/current?latitude=91&longitude=0&limit=1',
    'weather/daily?latitude=&longitude=0&limit=1',
    `weather/daily?${PLACES[0]}&limit=17`,
    `weather/hourly?${PLACES[0]}&limit=0`,
    'places/reverse-geocode?input=10',
  ])
    expect((await ask(path)).status).toBe(400);
});

test('a weather service answers in place of the samples, and its failure is one', async () => {
  const asked: URL[] = [];
  const service = createServer((request, response) => {
    const url = new URL(request.url ?? '', 'http://service');
    asked.push(url);
    const start = Date.parse('2027-05-12T08:00:00Z') / 1000;
    const answers: Record<string, object> = {
      '/v1/search': { results: [{ id: 7, name: 'Pune', admin1: 'Maharashtra', country: 'India' }] },
      '/v1/forecast': {
        hourly: {
          time: [start, start + 3600, start + 7200],
          temperature_2m: [30, 31, 32],
          weather_code: [0, 61, 95],
          is_day: [1, 1, 0],
          precipitation_probability: [0, 55, 90],
        },
        daily: { time: ['2027-05-12', '2027-05-13'], temperature_2m_max: [36.5, null], weather_code: [3, 3] },
      },
    };
    response.statusCode = url.searchParams.get('latitude') === '1' ? 500 : 200;
    response.end(JSON.stringify(answers[url.pathname]));
  });
  started.push(service);
  await new Promise<void>((resolve) => service.listen(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  const weather = openMeteoFrom({ TARVO_WEATHER: address, TARVO_PLACES: address, TARVO_WEATHER_KEY: 'k' });
  const ask = await start('2027-05-12T08:40:00Z', 'Asia/Kolkata', { weather });

  // 14:10 in India: the service's hours begin at half past.
  const { body: hours } = await ask('weather/hourly?latitude=18.5&longitude=73.9&limit=2');
  expect(hours).toMatchObject({
    list: [
      { dt: Date.parse('2027-05-12T14:00+05:30') / 1000, main: { temp: 304.15 }, pop: 0.55 },
      { main: { temp: 305.15 }, weather: [{ icon: '11n' }] },
    ],
  });
  const { body: days } = await ask('weather/daily?latitude=18.5&longitude=73.9&limit=2');
  expect(days).toMatchObject({ list: [{ dt: Date.parse('2027-05-12T12:00+05:30') / 1000 }] });
  expect((await ask<{ predictions: object[] }>('places/regions?input=pune')).body.predictions).toEqual([
    { place_id: '7', description: 'Pune, Maharashtra, India' },
  ]);
  expect(asked.every(({ searchParams }) => searchParams.get('apikey') === 'k')).toBe(true);
  expect((await ask('weather/current?latitude=1&longitude=1&limit=1')).status).toBe(502);
});
