import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

async function chooseView(page: Page, name: string): Promise<void> {
  await button(page, 'Settings').click();
  await button(page, name).click();
  await expect(page.getByRole('heading', { name: 'Calendar filters' })).toBeHidden();
}

async function swipeLeft(page: Page): Promise<void> {
  await page.mouse.move(370, 500);
  await page.mouse.down();
  await page.mouse.move(30, 500, { steps: 12 });
  await page.mouse.up();
}

/** Android gives touches only to what lies within the box of each view around it. */
const takesTouches = (page: Page) =>
  page.evaluate(() => {
    const x = innerWidth / 2;
    const y = innerHeight / 2;
    for (let view = document.elementFromPoint(x, y); view; view = view.parentElement) {
      const { left, right, top, bottom } = view.getBoundingClientRect();
      if (getComputedStyle(view).display === 'contents') continue;
      if (x < left || x > right || y < top || y > bottom) return false;
    }
    return true;
  });

test('days are swiped, stepped through and chosen, and today is one press away', async ({ open }) => {
  const page = await open();
  await chooseView(page, 'Schedule');
  await expect(button(page, /^Nora/)).toBeHidden();
  await expect(button(page, /^Dentist/)).toBeVisible();
  await expect(button(page, 'Back to today')).toBeDisabled();
  for (const next of ['Next: Fri', 'Next: Sat']) {
    await swipeLeft(page);
    await expect(button(page, next)).toBeVisible();
    await expect.poll(() => takesTouches(page)).toBe(true);
  }
  await button(page, 'Next: Sat').click();
  await expect(button(page, 'Next: Sun')).toBeVisible();

  await button(page, 'Choose a day').click();
  await button(page, 'Next month').click();
  await button(page, 'June 12, 2027').click();
  await expect(button(page, 'June')).toBeVisible();
  await expect(button(page, 'June 12, 2027')).toBeVisible();
  await button(page, 'Return to May 12').click();
  await expect(button(page, 'Back to today')).toBeDisabled();
  await expect(button(page, 'Return to May 12')).toBeHidden();
});

test('links lead to a day and a view that exist, and to today otherwise', async ({ open, backend }) => {
  const page = await open('/today?date=2027-06-05&view=month');
  await expect(button(page, 'Next: Jul')).toBeVisible();
  // A reload shows what was chosen since, not the link again.
  await expect(page).toHaveURL(`${backend.url}/today`);
  await button(page, 'June 9, 2027').click();
  await expect(button(page, 'Next: Thu')).toBeVisible();
  for (const query of ['date=2027-02-31&view=month', 'date=x&view=y']) {
    await page.goto(`${backend.url}/today?${query}`);
    await expect(button(page, 'Back to today')).toBeDisabled();
    await expect(button(page, 'Next: Thu')).toBeVisible();
  }
});

test('each view shows the day, and the chosen one is back after a reload', async ({ open, backend }) => {
  test.slow();
  const events = backend.store.table('events');
  const nobodys = events.all().find(({ name }) => name === 'Dentist');
  events.update(nobodys?.id ?? '', { userIds: [] });
  const page = await open();
  const [dentist, lunch] = [button(page, /^Dentist/).first(), button(page, /^Lunch together/).first()];
  await expect(dentist).toBeVisible();
  const views = ['Timeline', 'Schedule', 'Schedule (Side-by-side)', 'Day', 'Week', 'Month'];
  for (const view of views) {
    await chooseView(page, view);
    for (const event of [dentist, lunch]) await expect(event).toBeAttached();
  }
  await chooseView(page, 'Weekends');
  await expect(button(page, 'Next: May 22')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Next: May 22')).toBeVisible();
  await expect(button(page, /^Rose visits/).first()).toBeHidden();
});

for (const [device, width, height] of [
  ['on a laptop', 1366, 650],
  ["in a phone's browser", 390, 664],
] as const)
  test(`two hours of the day are in sight ${device}, below a long family name`, async ({
    open,
    page,
    backend,
  }) => {
    await page.setViewportSize({ width, height });
    const foldersHeaderTitle = 'The Parker-Ellington Family of Maple Street';
    backend.store.table('people').update('person-nora', { foldersHeaderTitle });
    for (const view of ['side-by-side-day', 'week']) {
      await open(`/today?date=2027-05-12&view=${view}`);
      const buttons = page.getByRole('button', { name: 'Choose a day' });
      const topOf = async (hour: string) =>
        (await page.getByText(hour, { exact: true }).boundingBox())?.y ?? 0;
      await expect(page.getByText('10am', { exact: true })).toBeInViewport();
      expect(await topOf('12pm')).toBeLessThan((await buttons.boundingBox())?.y ?? 0);
      await expect(button(page, 'Family options')).toBeInViewport({ ratio: 1 });
    }
  });

test('the first start shows the whole family at once, and nothing jumps', async ({ open, page }) => {
  await page.addInitScript(() => {
    const look = () => {
      if (/Add family|Add meal/.test(document.body?.textContent ?? '')) document.title = 'Jumps';
      requestAnimationFrame(look);
    };
    look();
  });
  await open();
  await expect(page.getByRole('button', { name: 'Maya 0/1 tasks' })).toBeVisible();
  await expect(page).not.toHaveTitle('Jumps');
});

test('a phone held sideways has room for the hours', async ({ open, page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await open('/today?date=2027-05-12&view=timeline');
  await expect(button(page, /^Dentist/).first()).toBeInViewport();
  await chooseView(page, 'Day (Side-by-side)');
  await expect(page.getByText('10am', { exact: true })).toBeInViewport();
});

test('who is hidden has no column, and two days stand side by side', async ({ open }) => {
  const page = await open();
  await expect(button(page, /^Leo/)).toBeVisible();
  await button(page, 'Settings').click();
  await button(page, /^Family \d/).click();
  await page.getByRole('switch', { name: /^Leo/ }).click();
  await button(page, 'Back').click();
  await page.keyboard.press('Escape');
  await expect(button(page, /^Maya/)).toBeAttached();
  await expect(button(page, /^Leo/)).toHaveCount(0);

  await chooseView(page, 'Compare');
  await button(page, 'Choose').click();
  await page.getByRole('checkbox', { name: 'Maya' }).click();
  await button(page, 'Wed, May 12').last().click();
  await button(page, 'May 17, 2027').click();
  await expect(button(page, /^Chemistry test/)).toBeAttached();
  await button(page, 'Back').click();
  await chooseView(page, 'Compare');
  await expect(button(page, 'Choose')).toBeVisible();
});

test('without a connection, the coming days show what is known of them', async ({ open }) => {
  const page = await open();
  const stored = () => page.evaluate(() => localStorage.getItem('apollo-cache-persist') ?? '');
  await expect.poll(stored).toMatch(/date\W+2027-05-09\W+endDate\W+2027-05-15/);
  await page.route('**/graphql', (route) => route.abort());
  await page.reload();
  for (const next of ['Next: Thu', 'Next: Fri', 'Next: Sat']) await button(page, next).click();
  await expect(button(page, /^Fix Leo/).first()).toBeVisible();
});
