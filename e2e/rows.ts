// The rows of the list on screen.
import { expect, type Page } from '@playwright/test';

/** The names of items and sections, from top to bottom. */
export const rowNames = (page: Page) =>
  page.getByRole('list').evaluate((list) =>
    [...list.children]
      .map((row) => ({
        top: row.getBoundingClientRect().top,
        name: row.querySelector('[role=checkbox]')?.getAttribute('aria-label') ?? row.textContent,
      }))
      .sort((one, other) => one.top - other.top)
      .map(({ name }) => name),
  );

async function centreOf(page: Page, name: string) {
  const box = await page
    .getByRole('listitem')
    .locator('visible=true')
    .filter({ hasText: name })
    .boundingBox();
  if (!box) throw new Error(`"${name}" isn't on the screen`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Takes a row to the place of another. */
export async function dragRow(page: Page, name: string, target: string): Promise<void> {
  const [from, to] = [await centreOf(page, name), await centreOf(page, target)];
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  // Lifted, it is drawn twice: in the hand and, faintly, where it would land.
  await expect(page.getByText(name).locator('visible=true')).toHaveCount(2);
  await page.mouse.move(to.x, to.y, { steps: 8 });
  await page.mouse.up();
}
