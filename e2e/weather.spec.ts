import type { Page } from '@playwright/test';
import { expect, loseAnswer, test } from './app.ts';
import { findBarriers } from './barriers.ts';

const main = { temp: 293.15, feels_like: 293.15, temp_min: 283.15, temp_max: 303.15 };

/** Fixes the answer to what the weather is now, and counts the questions. */
async function fixWeather(page: Page) {
  const weather = { status: 200, asked: 0 };
  await page.route('**/proxy/weather/current?*', (route) => {
    weather.asked += 1;
    const json = { main, weather: [{ description: 'light rain', icon: '10d' }] };
    return route.fulfill({ status: weather.status, json });
  });
  return weather;
}

test('a weather tool gets its place, shows its weather to everybody in the folder and goes again', async ({
  open,
  openAs,
  backend,
  page,
}) => {
  const home = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Home'));
  const path = `/folder?externalChatId=${home?.externalChatId}`;
  const widgets = () => backend.store.table('widgets').where('folderId', home?.id ?? '');
  const weather = await fixWeather(page);
  const sams = await openAs('sam', '/householdplans');
  await fixWeather(sams);
  // A shortcut to the weather of a folder that his device has never seen.
  await sams.getByRole('button', { name: 'Settings', exact: true }).click();
  await sams.getByRole('button', { name: 'All', exact: true }).click();
  await sams.getByRole('button', { name: 'Cape May, Weather forecast' }).click();
  await expect(sams.getByRole('button', { name: 'Cape May, change the place' })).toBeVisible();
  await sams.goto(backend.url + path);
  await open(path);

  await page.getByRole('button', { name: '+ Add tool' }).click();
  await page.getByRole('button', { name: 'Forecast' }).click();
  await page.getByRole('searchbox', { name: 'Search for a location' }).fill('cape');
  await page.getByRole('button', { name: 'Cape May, New Jersey, United States' }).click();
  const tile = page.getByRole('button', { name: 'Cape May, Weather forecast' });
  await expect(tile).toContainText('68º');
  await expect(tile).toContainText('H: 86º, L: 50º');
  await expect(sams.getByRole('button', { name: 'Cape May, Weather forecast' })).toContainText('68º');
  const metadata = JSON.parse(widgets()[0]?.metadata ?? '');
  expect(Object.keys(metadata)).toEqual(['placeId', 'name', 'description', 'latitude', 'longitude']);

  weather.status = 500;
  await tile.click();
  await expect(page.getByText('--')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  weather.status = 200;
  await tile.click();
  await expect(page.getByText('Light rain', { exact: true })).toBeVisible();
  await expect(page.getByText('10 AM', { exact: true }).first()).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  const { asked } = weather;
  await page.getByRole('radio', { name: '14 Days' }).click();
  const firstRow = page.getByRole('listitem').filter({ hasText: 'Feels Like' }).first();
  await expect(firstRow).toContainText(/^WED12/);
  await page.setViewportSize({ width: 820, height: 1180 });
  await expect(page.getByRole('radio', { name: '14 Days' })).toBeChecked();
  await page.getByRole('radio', { name: 'C', exact: false }).first().click();
  await expect(page.getByText('20', { exact: true }).first()).toBeVisible();
  expect(weather.asked).toBe(asked);

  await loseAnswer(page, 'destroyWidget');
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByText('Delete weather forecast').click();
  await expect(page.getByRole('button', { name: '+ Add tool' })).toBeVisible();
  await expect(tile).toHaveCount(0);
  // That is for others.
  await expect(page.getByText('No longer here')).toHaveCount(0);
  await expect(sams.getByRole('button', { name: 'Cape May, Weather forecast' })).toHaveCount(0);
});

test('who keeps the position private chooses the place of the calendar, and sees 16 days of weather', async ({
  open,
}) => {
  const page = await open();
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).locator('visible=true');
  await button('Settings').click();
  await page.getByText('Show weather').click();
  await button('Day').click();
  await button('See daily weather forecast').click();
  await page.getByRole('searchbox', { name: 'Search for a location' }).fill('cape may');
  await button('Cape May, New Jersey, United States').click();
  const weather = button(/^Cape May -?\d+°$/);
  await expect(weather).toBeVisible();
  await button('Choose a day').click();
  await button('May 27, 2027').click();
  await expect(button('Next: Fri')).toBeVisible();
  await expect(weather).toBeVisible();
  await button('Next: Fri').click();
  await expect(button('Next: Sat')).toBeVisible();
  await expect(weather).toHaveCount(0);
});
