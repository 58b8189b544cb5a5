import type { Page } from '@playwright/test';
import { newPerson } from '../backend/people.ts';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, logOut, returnTo, test } from './app.ts';

/** A moment of the days around today, by the clock of the page. */
const at = (page: Page, days: number, hour: number, minute = 0) =>
  page.evaluate(
    ([days, hour, minute]) => {
      const today = new Date();
      return new Date(
        today.getFullYear(),
        today.getMonth(),
        today.getDate() + days,
        hour,
        minute,
      ).toISOString();
    },
    [days, hour, minute] as const,
  );

const planned = (page: Page): Promise<[body: string, trigger: unknown][]> =>
  page.evaluate(() =>
    JSON.parse(JSON.stringify(Reflect.get(globalThis, 'plannedNotifications')())).map(
      ({ content, trigger }: { content: { body: string }; trigger: unknown }) => [content.body, trigger],
    ),
  );

async function planWeek(backend: Backend, page: Page, userId: string): Promise<void> {
  const token = signIn(backend, userId).access_token;
  const send = async <T>(field: string, type: string, input: object, selection: string): Promise<T> => {
    const query = `mutation ($input: ${type}!) { ${field}(input: $input) { ${selection} } }`;
    const { data, errors } = await ask<Record<string, T>>(backend, token, query, { input });
    expect(errors).toBeUndefined();
    return data[field] as T;
  };
  const start = (await at(page, 0, 18, 30)).replace(/[-:]|\.000/g, '');
  const reminderInput = {
    reminderRrule: `DTSTART:${start}\nRRULE:FREQ=WEEKLY;BYDAY=MO`,
    reminderBody: 'Tidy up',
    reminderUserIds: [userId],
  };
  const { discussion } = await send<{ discussion: { id: string } }>(
    'createDiscussion',
    'CreateDiscussionInput',
    { name: 'Home', userIds: [userId], reminderInput },
    'discussion { id }',
  );
  const { list } = await send<{ list: { id: string } }>(
    'createList',
    'CreateListInput',
    { discussionId: discussion.id, input: { type: 'TaskList', name: 'Chores' } },
    'list { ... on TaskList { id } }',
  );
  const toDo = { listId: list.id, userIds: [userId], minutesBefore: [0, 30], name: 'Water the plants' };
  await send(
    'createTask',
    'CreateTaskInput',
    { taskInput: { ...toDo, occurringOn: await at(page, 1, 10) } },
    'task { id }',
  );
  const userFamilyDutyInput = {
    name: 'Swimming',
    userIds: [userId],
    createdFromDiscussionId: discussion.id,
    minutesBefore: [0],
    recurring: 'rrule',
    rrule: 'FREQ=WEEKLY',
    originalOccurringOn: await at(page, -5, 23, 15),
    originalEndingOn: await at(page, -5, 23, 45),
  };
  await send(
    'createUserFamilyDuty',
    'CreateUserFamilyDutyInput',
    { userFamilyDutyInput },
    'userFamilyDuty { id }',
  );
}

for (const timezoneId of ['America/New_York', 'Europe/Berlin'])
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('the device plans exactly what the family is to be reminded of', async ({ openAs, backend }) => {
      const pat = newPerson(new Date(), {
        firstName: 'Pat',
        email: 'pat@example.com',
        emailConfirmed: true,
        onboarded: true,
        timeZone: timezoneId,
      });
      backend.store.table('people').put(pat);
      const page = await openAs(pat.id);
      await expect(page.getByRole('navigation')).toBeVisible();
      await expect.poll(() => planned(page)).toHaveLength(2);

      await planWeek(backend, page, pat.id);
      await returnTo(page);
      const week = [
        ['Tidy up', { weekday: 2, hour: 18, minute: 30, repeats: true }],
        ['Reminder: Water the plants', await at(page, 1, 9, 30)],
        ['Reminder: Water the plants', await at(page, 1, 10)],
        ['Reminder: Swimming', await at(page, 2, 23, 15)],
        [expect.stringContaining('a week since'), expect.any(String)],
      ];
      const recap = [expect.stringContaining('daily recap'), { hour: 20, minute: 0, repeats: true }];
      await expect.poll(() => planned(page)).toEqual([recap, ...week]);

      backend.store.table('people').update(pat.id, {
        pushNotificationSetting: { ...pat.pushNotificationSetting, evening: false },
      });
      await returnTo(page);
      await expect.poll(() => planned(page)).toEqual(week);

      await page.getByRole('button', { name: 'To-do', exact: true }).click();
      const plants = page.getByRole('checkbox', { name: 'Water the plants' });
      await expect(plants).toBeVisible();
      await page.context().setOffline(true);
      await plants.click();
      await expect.poll(() => planned(page)).toEqual(week.filter(([body]) => !`${body}`.includes('plants')));
      await page.context().setOffline(false);

      await logOut(page);
      await expect.poll(() => planned(page)).toEqual([]);
    });
  });

test("a folder's notices ring while its chat is closed", async ({ openAs, backend }) => {
  const home = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Home'));
  const page = await openAs('sam', '/todos');
  const button = (name: string | RegExp) => page.getByRole('button', { name }).locator('visible=true');
  await page.evaluate(() => {
    const rung: string[] = [];
    const Ringing = class {
      static permission = 'granted';
      constructor(_: string, { body }: NotificationOptions) {
        rung.push(body ?? '');
      }
    };
    Object.assign(window, { rung, Notification: Ringing });
  });
  await page.getByLabel('Folders').first().click();
  await button(/Home/).first().click();
  await button(/chat/i).click();
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeVisible();
  await button('Back').click();
  await button('Back').click();
  await button('Settings').click();
  await button('Debug info').click();
  await button('Test push notifications').click();
  await button(/Chat in/).click();
  await expect
    .poll(() => page.evaluate(() => Reflect.get(window, 'rung')))
    .toContain(`New message in: ${home?.name}`);
});

test('a browser that asks only when something is pressed is asked from the calendar, once', async ({
  open,
  context,
}) => {
  await context.addInitScript(() => {
    Object.defineProperty(Notification, 'permission', { get: () => 'default' });
    Notification.requestPermission = async () => (navigator.userActivation.isActive ? 'denied' : 'default');
  });
  const page = await open();
  const row = page.getByText('Turn on notifications');
  await row.click();
  await expect(row).toBeHidden();
  await page.reload();
  await expect(page.getByText('Sync your personal calendar')).toBeVisible();
  await expect(row).toBeHidden();
});
