import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const title = (page: Page) => page.getByPlaceholder('Add a title');
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const row = (page: Page, text: string) => page.getByText(text).locator('visible=true');

/** The folder beneath shows the next events too, until the list is there. */
async function openList(open: (path: string) => Promise<Page>, path: string): Promise<Page> {
  const page = await open(path);
  await expect(button(page, 'Add event...')).toBeVisible();
  return page;
}

function listNamed({ store }: Backend, name: string) {
  const list = store
    .table('lists')
    .all()
    .find((other) => other.name === name);
  const folder = store.table('folders').get(list?.folderId);
  const inList = <K extends 'events' | 'eventSeries'>(kind: K, text: string) =>
    store
      .table(kind)
      .where('listId', list?.id ?? '')
      .filter((event) => event.name === text);
  return {
    path: `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`,
    events: (text: string) => inList('events', text),
    series: (text: string) => inList('eventSeries', text),
  };
}

test('an event is added once by two quick taps; another repeats on two days, ten times', async ({
  open,
  backend,
}) => {
  const { events, series } = listNamed(backend, 'Family calendar');
  const page = await open('/todos/all');
  await press(page, 'Add');
  await press(page, 'Event');
  await page.getByRole('button', { name: 'Family calendar' }).click();
  await title(page).fill('Haircut');
  await press(page, 'Add a location');
  await page.getByPlaceholder('Search for a location').fill('main st');
  await press(page, '88 Main Street');
  await button(page, 'Add').dblclick();
  await expect(page.getByText('Event was added')).toBeVisible();
  const [haircut, ...more] = events('Haircut');
  expect(more).toHaveLength(0);
  expect(haircut).toMatchObject({ minutesBefore: [10], startDate: null, userIds: ['person-nora'] });
  expect(haircut?.location).toBe('88 Main Street');
  expect(Date.parse(haircut?.endingOn ?? '') - Date.parse(haircut?.occurringOn ?? '')).toBe(30 * 60_000);
  await press(page, 'Close');

  await press(page, 'Add');
  await press(page, 'Event');
  await title(page).fill('Running');
  await press(page, 'Does not repeat');
  await page.getByRole('radio', { name: 'Week' }).click();
  for (const day of ['Monday', 'Thursday']) await page.getByRole('checkbox', { name: day }).click();
  await page.getByRole('switch', { name: 'Ends' }).click();
  await page.getByRole('radio', { name: 'After' }).click();
  await page.getByRole('textbox', { name: 'Occurrences' }).fill('10');
  await press(page, 'Done');
  await expect(page.getByText('Every week on Monday, Thursday for 10 times')).toBeVisible();
  await press(page, 'Add');
  await expect.poll(() => series('Running')).toHaveLength(1);
  expect(series('Running')[0]?.rrule).toBe('FREQ=WEEKLY;INTERVAL=1;BYDAY=MO,TH;COUNT=10');
  expect(events('Running')).toHaveLength(0);
});

test('one day of a series moves and keeps what it is given, the others follow together, one goes', async ({
  open,
  backend,
}) => {
  const { path, events, series } = listNamed(backend, 'Family calendar');
  const page = await openList(open, path);
  const edit = async (time: string) => {
    await row(page, time).first().click();
    await press(page, 'Edit');
  };
  const setStart = async (time: string) => {
    await press(page, 'Start time');
    await page.getByLabel('Time', { exact: true }).fill(time);
  };
  const [before] = series('Family meeting');

  await edit('5:00 - 5:30 PM');
  await setStart('18:00');
  await press(page, 'Save');
  await press(page, /^Only edit recurring event on Sun, /);
  await expect(row(page, '6:00 - 6:30 PM')).toHaveCount(1);
  await edit('6:00 - 6:30 PM');
  await page.getByPlaceholder('Add details').fill('In the garden');
  await press(page, 'Save');
  await press(page, /^Only edit recurring event on Sun, /);
  await expect.poll(() => events('Family meeting')[0]?.description).toBe('In the garden');
  expect(events('Family meeting')).toHaveLength(1);
  expect(series('Family meeting')[0]?.exdates).toHaveLength(1);

  await edit('5:00 - 5:30 PM');
  await setStart('19:15');
  await press(page, 'Save');
  await press(page, 'Edit all instances of this recurring event');
  await expect(row(page, '7:15 - 7:45 PM').first()).toBeVisible();
  await expect(row(page, '6:00 - 6:30 PM')).toHaveCount(1);
  const [after] = series('Family meeting');
  expect(after?.originalOccurringOn?.slice(0, 10)).toBe(before?.originalOccurringOn?.slice(0, 10));

  // A tap beside a menu that still opens closes it, and the form stays in use.
  await edit('7:15 - 7:45 PM');
  await press(page, 'Delete event');
  const question = page.getByRole('dialog', { name: 'Are you positive?' });
  await expect(question).toBeAttached();
  await page.mouse.click(100, 200);
  await expect(question).toHaveCount(0);
  // A double tap only asks.
  await button(page, 'Delete event').scrollIntoViewIfNeeded();
  const { x, y } = (await button(page, 'Delete event').boundingBox())!;
  await page.mouse.click(x + 9, y + 9);
  await expect(question).toBeAttached();
  await page.mouse.click(x + 9, y + 9);
  await expect(button(page, /^Only delete recurring event on Sun, /)).toBeVisible();
  await press(page, 'Cancel');
  await expect(button(page, /^Only delete recurring event on Sun, /)).toHaveCount(0);
  await press(page, 'Cancel');
  await expect(title(page)).toHaveCount(0);

  await edit('7:15 - 7:45 PM');
  await press(page, 'Delete event');
  await press(page, /^Only delete recurring event on Sun, /);
  await expect.poll(() => series('Family meeting')[0]?.exdates).toHaveLength(2);
  await expect(title(page)).toHaveCount(0);
});

test('a guest answers the letter with another time, and the event moves there', async ({
  open,
  browser,
  backend,
}) => {
  const { path, events } = listNamed(backend, 'Family calendar');
  const page = await openList(open, path);
  await row(page, '4:30 - 5:15 PM').click();
  await press(page, 'Edit');
  await page.getByText('Add people').click();
  await page.getByPlaceholder('Type a name or email address').fill('ben@example.com');
  await page.getByRole('checkbox', { name: 'ben@example.com' }).click();
  await press(page, 'Done');
  await press(page, 'Save');
  await press(page, 'Yes');
  await expect.poll(() => backend.service.mailbox.letters).toHaveLength(1);

  const guest = await browser.newPage();
  await guest.goto(backend.service.mailbox.letters[0]?.link ?? '');
  await guest.getByLabel('A note for Nora').fill('I work until five.');
  await guest.getByLabel('Would another time be better?').fill('2027-05-13T18:00');
  await guest.getByRole('button', { name: 'Propose this time' }).click();
  await expect(guest.getByRole('status')).toHaveText('You have proposed another time.');
  await guest.close();

  await row(page, '4:30 - 5:15 PM').click();
  await press(page, 'Thu, May 13, 6:00 PM');
  await expect(page.getByText('I work until five.')).toBeVisible();
  await press(page, 'Accept');
  await expect(row(page, '6:00 - 6:45 PM')).toHaveCount(1);
  expect(events('Dentist')[0]?.externalAttendees).toMatchObject([
    { status: 'accepted', counterHumanized: null },
  ]);
});

test('an open form takes in what somebody else changes, and keeps what is typed', async ({
  open,
  backend,
}) => {
  const { path, events } = listNamed(backend, 'Family calendar');
  const page = await openList(open, path);
  await row(page, '4:30 - 5:15 PM').click();
  await press(page, 'Edit');
  await title(page).fill('Dentist for Leo');
  await press(page, 'Start time');
  await page.getByLabel('Time', { exact: true }).fill('17:00');
  const [dentist] = events('Dentist');
  const nextDay = (moment: string | null | undefined, minutes = 0) =>
    new Date(Date.parse(moment ?? '') + 24 * 60 * 60_000 + minutes * 60_000).toISOString();
  const times = { occurringOn: nextDay(dentist?.occurringOn), endingOn: nextDay(dentist?.endingOn) };
  const dailyPlanItemInput = { location: 'Room 3', name: 'Teeth', ...times };
  const input = { dailyPlanItemId: dentist?.id, dailyPlanItemInput };
  const edit =
    'mutation ($input: EditDailyPlanItemInput!) { editDailyPlanItem(input: $input) { dailyPlanItem { id } } }';
  await ask(backend, signIn(backend, 'person-sam').access_token, edit, { input });
  await expect(page.getByText('Room 3')).toBeVisible();
  await expect(title(page)).toHaveValue('Dentist for Leo');
  await expect(button(page, 'Save')).toBeEnabled();

  // Another folder has other people and lists.
  await press(page, /Home$/);
  await page.getByRole('radio', { name: 'School' }).click();
  await expect(page.getByText('School calendar')).toBeVisible();
  await expect(page.getByText('Rose Parker')).toHaveCount(0);
  await press(page, 'Save');
  await press(page, 'Yes');
  const moved = () => listNamed(backend, 'School calendar').events('Dentist for Leo');
  await expect.poll(moved).toHaveLength(1);
  expect(moved()[0]).toMatchObject({
    location: 'Room 3',
    occurringOn: nextDay(dentist?.occurringOn, 30),
    endingOn: nextDay(dentist?.endingOn, 30),
  });
});

test('an event list begins with what has no day, shows today, and looks years ahead', async ({
  open,
  backend,
}) => {
  const { path } = listNamed(backend, 'Itinerary');
  const trip = listNamed(backend, 'Itinerary').events('Whale watching')[0];
  const far = { ...trip!, id: 'far', name: 'Eclipse', occurringOn: '2030-11-25T06:00:00.000Z' };
  backend.store.table('events').put({ ...far, endingOn: '2030-11-25T08:00:00.000Z' });
  const page = await openList(open, path);
  await expect(row(page, 'Unscheduled events')).toBeVisible();
  await expect(row(page, 'Fly the big kite')).toBeVisible();
  await row(page, '(8/8)').scrollIntoViewIfNeeded();
  await expect(row(page, 'Eclipse')).toHaveCount(1);

  await row(page, 'Monday, November 25th').click();
  await expect(button(page, 'Start date')).toContainText('Mon, Nov 25th');
});

test.describe('in another time zone than the family', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('one day of an evening series goes after the clocks have changed, and whole days stay', async ({
    open,
    openAs,
    backend,
  }) => {
    const { store } = backend;
    const { path, events, series } = listNamed(backend, 'Family calendar');
    for (const id of ['person-nora', 'person-sam'])
      store.table('people').update(id, { timeZone: 'America/New_York' });
    // Eight in the evening, from a Monday in February on.
    store.table('eventSeries').update(series('Yoga')[0]?.id ?? '', {
      originalOccurringOn: '2027-02-02T01:00:00.000Z',
      originalEndingOn: '2027-02-02T02:00:00.000Z',
      rrule: 'FREQ=WEEKLY;BYDAY=MO',
      timeZone: 'America/New_York',
    });
    const page = await openList(open, path);
    const sams = await openAs('sam', path);
    await expect(row(page, '8:00 - 9:00 PM').first()).toBeVisible();
    await expect(row(sams, 'Monday, May 17th')).toHaveCount(1);
    await row(page, '8:00 - 9:00 PM').nth(6).click();
    await expect(page.getByText('Mon May 17, 8:00pm - 9:00 PM')).toBeVisible();
    await press(page, 'Edit');
    await press(page, 'Delete event');
    await press(page, 'Only delete recurring event on Mon, May 17 2027');
    await expect(row(sams, 'Monday, May 17th')).toHaveCount(0);
    for (const day of ['Monday, May 10th', 'Monday, May 24th']) await expect(row(sams, day)).toHaveCount(1);

    const [visit] = events('Rose visits Aunt June');
    await row(page, 'Rose visits Aunt June').first().click();
    await press(page, 'Edit');
    await title(page).fill('Rose visits June');
    await press(page, 'Save');
    await press(page, 'Yes');
    await expect.poll(() => events('Rose visits June')).toHaveLength(1);
    const { startDate, endDate } = visit ?? {};
    expect(events('Rose visits June')[0]).toMatchObject({ startDate, endDate });
  });
});
