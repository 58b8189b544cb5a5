import type { Locator } from '@playwright/test';
import { expect, test } from './app.ts';

/** As in the browser of an iPhone that is some years old. */
function growOld(): void {
  const supports = CSS.supports.bind(CSS);
  CSS.supports = (name: string, value?: unknown) =>
    name === '-webkit-touch-callout' || (name !== 'field-sizing' && supports(name, String(value)));
  const style = document.createElement('style');
  style.textContent = 'input, textarea { field-sizing: fixed !important }';
  document.addEventListener('DOMContentLoaded', () => document.head.append(style));
}

const heightOf = (field: Locator) => field.evaluate((element) => element.clientHeight);

test('an older browser shows all that is typed, and an iPhone has no reason to zoom in', async ({
  context,
  open,
  backend,
}) => {
  await context.addInitScript(growOld);
  const { store } = backend;
  const sheet = store.table('lists').where('kind', 'ExpenseList')[0];
  const chat = store.table('folders').get(sheet?.folderId ?? '')?.externalChatId;
  const page = await open(`/folder?externalChatId=${chat}&listId=${sheet?.id}`);
  const description = page.getByRole('textbox', { name: 'Description' }).first();
  await expect(description).toBeVisible();
  const [width, room, letters] = await description.evaluate((element) => [
    element.clientWidth,
    element.parentElement?.clientWidth,
    Number.parseFloat(getComputedStyle(element).fontSize),
  ]);
  expect(width).toBe(room);
  expect(letters).toBeGreaterThanOrEqual(16);

  await page.goto(`${backend.url}/discussion?externalChatId=${chat}`);
  const message = page.getByRole('textbox', { name: 'Message' });
  await message.fill('One line');
  const line = await heightOf(message);
  await message.fill('One line\nand another\nand the last');
  expect(await heightOf(message)).toBe(3 * line);
  await page.keyboard.press('Enter');
  await expect(message).toHaveValue('');
  expect(await heightOf(message)).toBe(line);
});

test('a notice stands above the keyboard, and off the field in which somebody types', async ({
  context,
  open,
}) => {
  const keyboard = 400;
  await context.addInitScript((height) => {
    Object.defineProperty(visualViewport, 'height', { get: () => innerHeight - height });
  }, keyboard);
  const page = await open('/todos/all');
  await page.getByRole('listitem').filter({ hasText: 'Return the parcel' }).getByRole('checkbox').click();
  const notice = await page.getByRole('status').filter({ hasText: 'Marked complete:' }).boundingBox();
  const field = await page.getByPlaceholder('Add task...').boundingBox();
  expect(notice!.y).toBeGreaterThan(field!.y + field!.height);
  expect(notice!.y + notice!.height).toBeLessThan(page.viewportSize()!.height - keyboard);
});
