import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

test('to-dos are ticked off in the calendar, and everything that counts them follows', async ({
  open,
  backend,
}) => {
  const page = await open();
  const stored = (name: string) =>
    backend.store
      .table('items')
      .all()
      .find((item) => item.name === name)?.status;

  await button(page, 'Nora 0/2 tasks').click();
  await tick(page, 'Return the parcel').click();
  await expect(tick(page, 'Return the parcel')).toBeChecked();
  await expect(page.getByText('1/2 tasks completed')).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, 'Nora 1/2 tasks')).toBeVisible();
  expect(stored('Return the parcel')).toBe('complete');

  // One of a series, with a nervous finger.
  await button(page, 'Empty the dishwasher, 1pm').click();
  await tick(page, 'Empty the dishwasher').dblclick();
  await button(page, 'Dentist, 12:30-1:15pm').first().click();
  await expect(page.getByText('Marked complete:')).toHaveCount(1);
  // The tick has closed what it stood in, not what was opened next.
  await expect(page.getByText('Marked complete:')).toHaveCount(0);
  await expect(page.getByRole('dialog', { name: 'Details' })).toContainText('Dentist');
  await page.keyboard.press('Escape');
  await expect(button(page, 'Maya 1/1 tasks')).toBeVisible();
  await button(page, 'Next: Thu').click();
  await expect(button(page, 'Maya 0/2 tasks')).toBeVisible();
  const series = backend.store.table('schedules').all();
  expect(series.find(({ name }) => name === 'Empty the dishwasher')?.exdates).toHaveLength(1);
});

test('a tap between the hours adds an event there, for the person of the column', async ({ open }) => {
  const page = await open();
  const hour = page.getByText('11am', { exact: true });
  await hour.scrollIntoViewIfNeeded();
  const { x = 0 } = (await button(page, /^Sam/).boundingBox()) ?? {};
  const { y = 0 } = (await hour.boundingBox()) ?? {};
  // A mouse that drags on its way adds nothing.
  await page.mouse.move(x + 40, y + 60);
  await page.mouse.down();
  await page.mouse.move(x + 40, y + 10, { steps: 3 });
  await page.mouse.up();
  await page.mouse.click(x + 40, y + 10);
  await page.getByText('Family calendar').click();
  await page.getByPlaceholder('Add a title').fill('Haircut');
  await expect(page.getByText('11:00 AM')).toBeVisible();
  await button(page, 'Add').click();
  await button(page, 'Haircut, 11-11:30am').last().click();
  await expect(page.getByText('11:00am - 11:30am')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('11:00am - 11:30am')).toBeHidden();

  // The keyboard gets to somebody whose column is out of sight.
  await button(page, /^Leo/).focus();
  const column = button(page, /^Dentist/).last();
  await expect(column).toBeInViewport();
});

test('what is tapped stays in sight above its details, and takes the colors that are set', async ({
  open,
}) => {
  const page = await open('/today?date=2027-05-12&view=day');
  const dentist = button(page, /^Dentist/);
  const top = async (locator: Locator) => (await locator.boundingBox())?.y ?? 0;
  // Until the view is there, the one with two of them may be seen.
  await expect(dentist).toHaveCount(1);
  await page.mouse.click(200, (await top(dentist)) + 5);
  const details = page.getByRole('dialog', { name: 'Details' });
  await expect(details).toBeVisible();
  await expect.poll(async () => (await top(details)) - (await top(dentist))).toBeGreaterThan(90);

  await page.keyboard.press('Escape');
  await button(page, 'Settings').click();
  await page.getByRole('switch', { name: 'Soft event colors' }).click();
  await page.keyboard.press('Escape');
  await expect(dentist).toHaveCSS('background-color', 'rgb(174, 217, 206)');
});

test('what began before the hours in sight is still named', async ({ open, page }) => {
  /** On the page in sight, beside which the days before and after it wait. */
  const topsOf = (text: string) =>
    page.getByText(text, { exact: true }).evaluateAll((texts) =>
      texts
        .map((element) => element.getBoundingClientRect())
        .filter(({ left }) => left > 0 && left < innerWidth)
        .map(({ top }) => top),
    );
  /** The name stands beside the first hour in sight, or just above it; not on days where others lie over it there. */
  const isNamedAt = (hour: string) =>
    expect
      .poll(async () => {
        const [top = 0] = await topsOf(hour);
        return Math.min(...(await topsOf('Afternoon at Rose’s')).map((other) => Math.abs(other - top)));
      })
      .toBeLessThan(20);
  for (const view of ['day', 'week']) {
    await open(`/today?date=2027-05-12&view=${view}`);
    await isNamedAt('10am');
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 128);
    await isNamedAt('11am');
    // A calendar that is left open doesn't keep the screen busy.
    const following = () =>
      page.evaluate(
        () =>
          document.getAnimations().filter(({ timeline }) => !(timeline instanceof DocumentTimeline)).length,
      );
    await expect.poll(following).toBe(0);
    // Names that follow only once the hours are scrolled slide along in the first picture.
    const atWheel = await page.evaluateHandle(() => {
      const seen = { isFollowing: false };
      const look = () => {
        seen.isFollowing = document
          .getAnimations()
          .some(({ timeline }) => !(timeline instanceof DocumentTimeline));
      };
      addEventListener('wheel', look, { once: true });
      return seen;
    });
    await page.mouse.wheel(0, 10);
    await expect.poll(() => atWheel.evaluate(({ isFollowing }) => isFollowing)).toBe(true);
  }
  await open('/today?date=2027-05-12&view=timeline');
  const name = page.getByText('Lunch, then clubs', { exact: true });
  await expect(name).toBeInViewport({ ratio: 1 });
  // It stands still while the hours are moved under it, not only once they rest.
  const moved = await name.evaluate(async (element) => {
    const nextPicture = () => new Promise(requestAnimationFrame);
    const { left } = element.getBoundingClientRect();
    let hours = element.parentElement;
    while (hours && hours.scrollLeft === 0) hours = hours.parentElement;
    hours?.scrollBy(-20, 0);
    await nextPicture();
    await nextPicture();
    return element.getBoundingClientRect().left - left;
  });
  expect(Math.abs(moved)).toBeLessThan(1);
});

test('a calendar that cannot be read does not look free', async ({ open, page }) => {
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('CalendarItems') ? route.abort() : route.continue(),
  );
  await open();
  await expect(page.getByText("The calendar can't be read right now.")).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await expect(button(page, /^Dentist/).first()).toBeVisible();
  await expect(page.getByText("The calendar can't be read right now.")).toBeHidden();
});
