import type { Page } from '@playwright/test';
import { connect, parseCalendar } from '../backend/domains/calendars/connecting.ts';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');

test('a calendar from outside is connected, hidden, shared and taken away again', async ({
  open,
  openAs,
  backend,
}) => {
  const page = await open('/addCalendars');
  await expect(button(page, 'Microsoft Exchange Connect')).toBeVisible();

  // Nora does this on her phone: no page here waits for it, nor one that is opened later.
  const nora = backend.store.table('people').get('person-nora')!;
  const file = parseCalendar('BEGIN:VCALENDAR\nEND:VCALENDAR');
  connect(backend.service.contextFor(nora, ''), 'exchange', { file, address: null, name: 'Club' });
  await expect(button(page, 'Microsoft Exchange Club')).toBeVisible();
  const unused = page.waitForEvent('popup');
  await button(page, /^Apple/).click();
  await (await unused).getByRole('heading', { name: 'Apple calendars' }).waitFor();
  await (await unused).close();

  const opened = page.waitForEvent('popup');
  await button(page, /^Google/).click();
  const google = await opened;
  const closed = google.waitForEvent('close');
  await google.getByRole('button', { name: 'Try it with a made-up calendar' }).click();
  await closed;
  await expect(page.getByText('Connected', { exact: true })).toBeVisible();

  const sam = await openAs('sam', '/today?view=schedule');
  await expect(sam.getByText('Dentist').first()).toBeVisible();
  await expect(sam.getByText('Project review')).toBeHidden();
  await button(page, /^Sam.*Share$/).click();
  await expect(button(page, /^Sam.*Stop Sharing$/)).toBeVisible();
  await expect(sam.getByText('Project review').first()).toBeVisible();

  const shown = page.getByRole('switch', { name: 'Show synced calendar events' });
  await shown.click();
  await expect(shown).not.toBeChecked();
  await button(page, 'Back').click();
  await expect(button(page, /^Google \(not shown\)/)).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('Dentist').first()).toBeVisible();
  await expect(page.getByText('Project review')).toBeHidden();

  await page.goto(new URL('/addCalendars', page.url()).href);
  await button(page, /^Google/).click();
  await shown.click();
  const again = page.waitForEvent('popup');
  await button(page, 'Edit visible Google calendars').click();
  await expect((await again).getByRole('checkbox', { name: 'Work' })).toBeChecked();
  await (await again).getByRole('button', { name: 'Disconnect Google' }).click();
  await expect(button(page, 'Google Connect')).toBeVisible();
  await expect(sam.getByText('Project review')).toBeHidden();
});
