import type { Page } from '@playwright/test';
import { newPerson } from '../backend/people.ts';
import { expect, fillStore, logIn, now, test } from './app.ts';
import { HOME_ADDRESS } from './homeAddress.ts';

const wrong = (code: string) => (code === '000000' ? '000001' : '000000');

async function signUp(page: Page, email: string): Promise<void> {
  await page.getByRole('button', { name: 'Create an account' }).click();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Sign up with email' }).click();
  const form = await opened;
  await form.getByLabel('Email').fill(email);
  await form.getByLabel('Password').fill('a long password');
  await form.getByRole('button', { name: 'Create account' }).click();
}

test('a new account confirms a corrected address, names itself and reaches the dashboard', async ({
  page,
  backend,
}) => {
  const newest = () => backend.service.mailbox.letters[0];
  const code = page.getByLabel('Confirmation code');

  await page.goto(backend.url);
  await signUp(page, 'pat@exmaple.com');
  await expect(page.getByText('Confirm your email')).toBeVisible();
  await expect.poll(() => newest()?.to).toBe('pat@exmaple.com');
  await code.fill(wrong(newest()?.code ?? ''));
  await expect(page.getByText('This code did not work.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: 'Edit email address' }).click();
  await page.getByLabel('Email').fill('pat@example.com');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('pat@example.com')).toBeVisible();
  await expect.poll(() => newest()?.to).toBe('pat@example.com');

  await page.reload();
  await code.fill(newest()?.code ?? '');
  await expect(page.getByText('Create your profile')).toBeVisible();
  await fillStore(page);
  await page.getByLabel('First name field').fill('Pat');
  await page.getByLabel('Last name field').fill('Lind');
  await page.goBack();
  await expect(page.getByLabel('Last name field')).toHaveValue('Lind');
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByRole('alert')).toContainText('Sorry, an error occurred');
  await page.context().setOffline(false);
  await page.getByRole('button', { name: 'Next' }).click();

  await expect(page.getByText("Don't miss when your family shares")).toBeVisible();
  await page.getByRole('button', { name: 'Skip' }).last().click();
  await page.getByRole('button', { name: 'Connect calendar' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Connect calendar' }).click();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'TeamSnap' }).click();
  await (await opened).getByRole('button', { name: 'Try it with a made-up calendar' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('navigation')).toBeVisible();

  const people = backend.store.table('people').all();
  const pat = people.find(({ email }) => email === 'pat@example.com');
  expect(pat).toMatchObject({ firstName: 'Pat', lastName: 'Lind', emailConfirmed: true, onboarded: true });
  const families = backend.store.table('families').where('makerId', pat?.id ?? '');
  expect(families).toMatchObject([{ name: 'Lind Household' }]);
});

test('whoever has skipped notifications reads with their first reminder that none can ring', async ({
  page,
  backend,
}) => {
  const pat = { firstName: 'Pat', lastName: 'Lind', email: 'pat@example.com', emailConfirmed: true };
  backend.store.table('people').put(newPerson(now(), { ...pat, demo: true }));
  await page.goto(backend.url.replace('127.0.0.1', HOME_ADDRESS));
  await logIn(page, 'Pat');
  await page.getByRole('button', { name: 'Next' }).click();
  for (const step of ["Don't miss when your family shares", 'calendar']) {
    await expect(page.getByText(step).locator('visible=true').first()).toBeVisible();
    await page.getByRole('button', { name: 'Skip' }).locator('visible=true').click();
  }
  const silent = page.getByText("Reminders can't ring here");
  for (const name of ['Swimming', 'Dinner']) {
    await page.getByRole('button', { name: 'Add', exact: true }).locator('visible=true').click();
    await page.getByRole('button', { name: 'Event', exact: true }).click();
    await page.getByPlaceholder('Title').locator('visible=true').fill(name);
    await page.getByRole('button', { name: 'Add', exact: true }).locator('visible=true').click();
    if (name === 'Swimming') {
      await expect(silent).toBeVisible();
      await page.getByRole('button', { name: 'OK', exact: true }).click();
    }
    await expect(page.getByText(name).first()).toBeVisible();
    await expect(silent).toBeHidden();
  }
});
