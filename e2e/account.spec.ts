import type { Page } from '@playwright/test';
import { expect, logOut, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');

async function openProfile(page: Page): Promise<void> {
  await button(page, 'Family options').click();
  await button(page, 'Edit profile').click();
  await expect(page.getByLabel('Last name')).toBeVisible();
}

async function deleteAccount(page: Page): Promise<void> {
  await openProfile(page);
  await button(page, 'Delete my account').click();
  const box = page.getByRole('checkbox', { name: /^I understand/ });
  await expect(box).toBeVisible();
  await expect(button(page, 'Delete my account')).toBeDisabled();
  await box.click();
  await button(page, 'Delete my account').click();
  await page.getByText('Yes, delete my account permanently').click();
  await expect(button(page, 'Log in')).toBeVisible();
}

const storedText = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage }));

test('a new name reaches the family, a refused address stays typed, a new one is confirmed', async ({
  open,
  openAs,
  backend,
}) => {
  const page = await open('/householdplans');
  await openProfile(page);
  await page.getByLabel('First name').fill('Nora Lee');
  await expect(button(page, 'Nora Lee Parker')).toBeVisible();
  await page.getByLabel('Email').fill('sam@parker.example');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toContainText('Email has already been taken');
  await expect(page.getByLabel('First name')).toHaveValue('Nora Lee');

  await page.getByLabel('Email').fill('nora.lee@parker.example');
  await page.getByLabel('Password', { exact: true }).fill('nine nine');
  await page.getByLabel('Confirm password').fill('nine nine');
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByLabel('Password', { exact: true }).fill('Nine+nine=18!');
  await page.getByLabel('Confirm password').fill('Nine+nine=18!');
  await button(page, 'Save').click();
  const code = page.getByLabel('Confirmation code');
  await expect(code).toBeVisible();
  await page.goBack();
  await button(page, 'Please confirm your email address').click();
  await expect(page.getByText('nora.lee@parker.example').locator('visible=true')).toBeVisible();
  await code.fill(backend.service.mailbox.letters[0]?.code ?? '');
  await expect(code).toBeHidden();
  await expect(page.getByLabel('Email')).toBeVisible();
  await expect(button(page, 'Please confirm your email address')).toBeHidden();
  await button(page, 'Back').click();

  const sam = await openAs('sam', '/family');
  await expect(button(sam, /^Nora Lee Parker/)).toBeVisible();

  await logOut(page);
  await button(page, 'Log in').click();
  const opened = page.waitForEvent('popup');
  await button(page, 'Sign in with email').click();
  const form = await opened;
  await form.getByLabel('Email').fill('nora.lee@parker.example');
  await form.getByLabel('Password').fill('Nine+nine=18!');
  await form.getByRole('button', { name: /^(Log|Sign) in$/ }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a deleted account leaves its family what they share, and no device of its own signed in', async ({
  open,
  openAs,
  backend,
}) => {
  const second = await openAs('nora', '/householdplans');
  await expect(button(second, 'School')).toBeVisible();
  const page = await open('/householdplans');
  await deleteAccount(page);
  await page.reload();
  await expect(button(page, 'Log in')).toBeVisible();
  const folders = backend.store.table('folders').all();
  expect(folders.map(({ ownerId }) => ownerId)).not.toContain('person-nora');
  expect(backend.store.table('people').get('person-leo')).toBeTruthy();
  await button(second, 'School').click();
  await expect(button(second, 'Log in')).toBeVisible();
});

for (const answer of ['arrives', 'is lost'])
  test(`a device without a connection after the deletion keeps nothing when the answer ${answer}`, async ({
    open,
    context,
  }) => {
    const page = await open('/householdplans');
    await expect(button(page, 'School')).toBeVisible();
    await expect.poll(() => storedText(page)).toContain('School');
    await page.route('**/graphql', async (route) => {
      if (!route.request().postData()?.includes('destroyUser')) return route.fallback();
      const response = await route.fetch();
      const body = await response.body();
      if (answer === 'is lost') return route.abort();
      await route.fulfill({ response, body });
      await context.setOffline(true);
    });
    await deleteAccount(page);
    await expect.poll(() => storedText(page)).not.toMatch(/School|person-nora|tarvo-/);
  });
