import { waitFor } from '@testing-library/react';
import { addDays } from 'date-fns';
import { afterEach, expect, test, vi } from 'vitest';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { renderScreen } from '@/testing/renderScreen';
import { CalendarWeatherItem } from './CalendarWeatherItem';
import { findCalendarPlace } from './places/findCalendarPlace';

afterEach(() => vi.unstubAllGlobals());

/** The position comes when the test says so; without one the user refuses. */
function stubPosition(latitude?: number) {
  const waiting: (() => void)[] = [];
  const getCurrentPosition = vi.fn((found: PositionCallback) => {
    waiting.push(() =>
      found({ coords: { latitude, longitude: -74.9 }, timestamp: 0 } as GeolocationPosition),
    );
  });
  const state = latitude === undefined ? 'denied' : 'granted';
  vi.stubGlobal('navigator', {
    ...{ userAgent: navigator.userAgent, permissions: { query: async () => ({ state }) } },
    geolocation: { getCurrentPosition },
  });
  return { getCurrentPosition, arrive: () => waiting.forEach((answer) => void answer()) };
}

const Rows = () => (
  <>
    <CalendarWeatherItem item={{}} viewDate={new Date()} />
    <CalendarWeatherItem item={{}} viewDate={addDays(new Date(), 1)} />
    <CalendarWeatherItem item={{}} viewDate={addDays(new Date(), 2)} compact />
  </>
);
const opens = ['WeatherLocationPicker', 'WeatherForecastDetails'] as const;

test('who keeps the position private is invited to choose a place', async () => {
  stubPosition();
  const { findAllByRole, findByText, user } = await renderScreen(Rows, { opens });
  const [first] = await findAllByRole('button', { name: 'See daily weather forecast' });
  await user.click(first!);
  await findByText('WeatherLocationPicker');
});

test('all days find their place with one look-up', async () => {
  const position = stubPosition(38.94);
  const { findAllByText, findAllByRole, queryByText } = await renderScreen(Rows, { opens });
  expect(await findAllByText('Getting weather forecast...')).toHaveLength(2);
  await waitFor(() => expect(position.getCurrentPosition).toHaveBeenCalled());
  position.arrive();
  expect(await findAllByText('Cape May')).toHaveLength(2);
  await waitFor(async () =>
    expect(await findAllByRole('button', { name: /^Cape May -?[1-9]\d*°$/ })).toHaveLength(3),
  );
  expect(queryByText('Getting weather forecast...')).toBeNull();
  expect(position.getCurrentPosition).toHaveBeenCalledTimes(1);
});

test('a place chosen during the look-up stays', async () => {
  const position = stubPosition(38.94);
  await renderScreen(Rows, { opens });
  await waitFor(() => expect(position.getCurrentPosition).toHaveBeenCalled());
  const running = findCalendarPlace(async () => undefined);
  const chosen = {
    placeId: 'oslo',
    name: 'Oslo',
    description: 'Oslo, Norway',
    latitude: 59.9,
    longitude: 10.8,
  };
  saveLocalSettings({ weather: { ...getSettingsValue('weather'), calendarLocation: chosen } });
  position.arrive();
  await running;
  expect(getSettingsValue('weather').calendarLocation).toEqual(chosen);
});
