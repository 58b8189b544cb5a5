// A form whose save is refused, is answered late or gets no answer: nothing is typed twice, and nothing is lost.
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, holdAnswer, loseAnswer, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const row = (page: Page, text: string | RegExp) => page.getByText(text).locator('visible=true').first();

function toolNamed({ store }: Backend, name: string): string {
  const [list] = store.table('lists').where('name', name);
  const folder = store.table('folders').get(list?.folderId);
  return `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`;
}

/** The folder beneath shows the first rows too, until the list is there. */
async function openRow(page: Page, text: string): Promise<void> {
  const adding = /^Add (event|item|task)\.\.\.$/;
  await expect(button(page, adding).or(page.getByPlaceholder(adding))).toBeVisible();
  await row(page, text).click();
}

async function openEvent(page: Page, time: string): Promise<void> {
  await openRow(page, time);
  await press(page, 'Edit');
}

interface Thing {
  what: string;
  operation: string;
  path: (backend: Backend) => string;
  open: (page: Page) => Promise<void>;
  /** The field of its name. */
  name: string;
  save: (page: Page) => Promise<void>;
  table: 'events' | 'eventSeries' | 'items' | 'schedules' | 'folders' | 'people';
}

const saveBy = (...buttons: (string | RegExp)[]) =>
  async function save(page: Page): Promise<void> {
    for (const name of buttons) await press(page, name);
  };

const things: Thing[] = [
  {
    what: 'an event',
    operation: 'EditDailyPlanItem',
    path: (backend) => toolNamed(backend, 'Family calendar'),
    open: (page) => openEvent(page, '4:30 - 5:15 PM'),
    name: 'Add a title',
    save: saveBy('Save', 'Yes'),
    table: 'events',
  },
  {
    what: 'a series',
    operation: 'EditUserFamilyDuty',
    path: (backend) => toolNamed(backend, 'Family calendar'),
    open: (page) => openEvent(page, '5:00 - 5:30 PM'),
    name: 'Add a title',
    save: saveBy('Save', 'Edit all instances of this recurring event'),
    table: 'eventSeries',
  },
  {
    what: 'a to-do',
    operation: 'EditTask',
    path: () => '/todos/all',
    open: (page) => row(page, 'Return the parcel').click(),
    name: 'Add a title',
    save: saveBy('Save'),
    table: 'items',
  },
  {
    what: 'a repeating to-do',
    operation: 'EditTaskSchedule',
    path: (backend) => toolNamed(backend, 'Chores'),
    open: (page) => openRow(page, 'Empty the dishwasher'),
    name: 'Add a title',
    save: saveBy('Save', 'All tasks'),
    table: 'schedules',
  },
  {
    what: 'an item',
    operation: 'EditTask',
    path: (backend) => toolNamed(backend, 'Groceries'),
    open: (page) => openRow(page, 'Yogurt'),
    name: 'Name',
    save: saveBy('Save'),
    table: 'items',
  },
  {
    what: 'a recipe',
    operation: 'UpsertListItem',
    path: (backend) => toolNamed(backend, 'Family recipes'),
    async open(page) {
      await row(page, 'Beef tacos').click();
      await press(page, 'Options');
      await page.getByText('Edit this recipe').click();
    },
    name: 'Name',
    save: saveBy('Done'),
    table: 'items',
  },
  {
    what: 'a folder',
    operation: 'EditDiscussion',
    path: (backend) => toolNamed(backend, 'School calendar').replace(/&.*/, ''),
    open: (page) => press(page, 'Settings'),
    name: 'Add a folder name',
    save: saveBy('Save'),
    table: 'folders',
  },
  {
    what: 'a profile',
    operation: 'EditProfileUser',
    path: () => '/family',
    open: (page) => press(page, /^Leo Parker/),
    name: 'First name',
    save: saveBy('Save'),
    table: 'people',
  },
];

for (const { what, operation, path, open: openForm, name, save, table } of things)
  test(`${what} whose save is refused, answered late or not at all`, async ({ open, backend }) => {
    const page = await open(path(backend));
    const field = page
      .getByPlaceholder(name, { exact: true })
      .or(page.getByLabel(name, { exact: true }))
      .locator('visible=true');
    const stored = () =>
      JSON.stringify(
        backend.store
          .table(table)
          .all()
          .map((record) => ('firstName' in record ? record.firstName : record.name)),
      );
    await openForm(page);

    await page.route('**/graphql', (route) =>
      route.request().postDataJSON()?.operationName === operation
        ? route.fulfill({ json: { data: null, errors: [{ message: 'Not today.' }] } })
        : route.fallback(),
    );
    await field.fill('One');
    await save(page);
    await expect(page.getByText('Not today.')).toBeVisible();
    await expect(field).toHaveValue('One');
    await page.unrouteAll({ behavior: 'wait' });

    const { isHeld, giveAnswer } = await holdAnswer(page, operation);
    await save(page);
    await isHeld;
    expect(stored()).toContain('One"');
    await field.fill('One, two');
    giveAnswer();
    await expect(page.getByText('Not today.')).toBeHidden();
    await expect(button(page, /^(Save|Done)$/)).toBeEnabled();

    await loseAnswer(page, operation);
    await save(page);
    await expect(field).toBeHidden();
    await expect(page.getByText('Please check your connection')).toHaveCount(0);
    expect(stored()).toContain('One, two"');
  });

test('a time that is turned back after "Cancel" is no change', async ({ open, backend }) => {
  const page = await open(toolNamed(backend, 'Family calendar'));
  const question = page.getByText('Would you like to save edits made to this event?');
  await openEvent(page, '4:30 - 5:15 PM');
  await press(page, 'Start time');
  const time = page.getByLabel('Time', { exact: true });
  await time.fill('17:00');
  await press(page, 'Save');
  await expect(question).toBeVisible();
  await press(page, 'Cancel');
  await expect(question).toBeHidden();
  await time.fill('16:30');
  await expect(button(page, 'Save')).toBeDisabled();
  await press(page, 'Cancel');
  await expect(time).toBeHidden();
});

test('a first note that is taken out again is no change', async ({ open, backend }) => {
  const page = await open(toolNamed(backend, 'Groceries'));
  await openRow(page, 'Yogurt');
  const note = page.getByPlaceholder('Add details');
  await note.fill('Plain');
  await expect(button(page, 'Save')).toBeEnabled();
  await note.clear();
  await expect(button(page, 'Save')).toBeDisabled();
});
