import { expect, test } from './app.ts';

test('the tabs stand in the order that was chosen, and the app opens on the first', async ({ open }) => {
  const page = await open('/householdplans');
  const bar = page.getByRole('navigation');
  await expect(bar.getByRole('button').first()).toHaveAccessibleName('Calendar');
  await page.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true').click();
  await page.getByRole('button', { name: 'Customize navigation' }).click();
  const folders = page.getByRole('slider', { name: 'Folders' });
  await folders.focus();
  for (let place = 5; place > 1; place--) await folders.press('ArrowUp');
  await folders.press('Enter');

  await page.goto(new URL('/', page.url()).href);
  await expect(bar.getByRole('button').first()).toHaveAccessibleName('Folders');
  await expect(bar.locator('[aria-current]')).toHaveAccessibleName('Folders');
});
