// Everything of the family is found again.
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');
const field = (page: Page) => page.getByRole('searchbox', { name: 'Search' });

async function search(page: Page, text: string): Promise<void> {
  await button(page, 'Search').first().click();
  await field(page).pressSequentially(text);
}

test('a term is found, narrowed down, and offered again', async ({ open }) => {
  const page = await open('/householdplans');
  await search(page, 'tomato');
  await expect(button(page, 'All (7)')).toBeVisible();
  await button(page, 'Recipes (6)').click();
  await expect(button(page, /Cherry tomato/)).toHaveCount(0);
  await button(page, 'Shopping lists (1)').click();
  await expect(button(page, /Cherry tomato/)).toBeVisible();
  await button(page, /Beef tacos/).click();
  await button(page, 'Recipe details').click();
  await expect(field(page)).toBeHidden();
  await page.goBack();
  await expect(button(page, 'Recipes (6)')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Cancel').first().click();

  await search(page, 'to');
  await expect(page.getByText('Previously searched')).toBeVisible();
  await button(page, 'tomato').click();
  await expect(field(page)).toHaveValue('tomato');
  await expect(button(page, 'All (7)')).toBeVisible();
});

test('a planned meal can be taken off its plan from where it was found', async ({ open, backend }) => {
  const planned = () =>
    backend.store
      .table('items')
      .all()
      .filter(({ name, startDate }) => name === 'Beef tacos' && startDate);
  expect(planned()).toHaveLength(1);
  const page = await open('/householdplans');
  await search(page, 'tacos');
  const meal = page.getByText('Meal plan').locator('visible=true').last();
  await meal.click();
  await expect(button(page, 'Edit')).toBeVisible();
  await page.goBack();
  // The recipe itself has nothing to do with the meal that was looked at before.
  await button(page, /Beef tacos/)
    .filter({ hasNotText: 'Meal plan' })
    .first()
    .click();
  await button(page, 'Recipe details').click();
  await expect(button(page, 'Options')).toBeVisible();
  await page.goBack();
  await meal.click();
  await button(page, 'Edit').click();
  await button(page, 'Remove from this meal plan').click();
  await button(page, 'Yes, delete this item').click();
  await expect.poll(planned).toEqual([]);
});

test('an event leads to its day in the calendar', async ({ open }) => {
  const page = await open('/householdplans');
  await search(page, 'no school');
  await button(page, /No school/).click();
  await button(page, 'View event on calendar').click();
  await expect(field(page)).toHaveCount(0);
  await expect(page.getByText('No school').locator('visible=true').first()).toBeVisible();
  await search(page, 'x');
  await expect(button(page, 'no school')).toBeVisible();
});
