import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

/** As a browser whose letters are set to another size. */
const setLetters = (page: Page, percent: number) =>
  page.route(/\/(folder|today)\?/, async (route) => {
    const response = await route.fetch();
    const style = `<style>html { font-size: ${percent}% }</style>`;
    await route.fulfill({ response, body: (await response.text()).replace('</head>', `${style}</head>`) });
  });

/** Texts in sight of which one lies over another. */
const findCollisions = (page: Page) =>
  page.evaluate(() => {
    const texts: { text: string; box: DOMRect }[] = [];
    const nodes = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = nodes.nextNode(); node; node = nodes.nextNode()) {
      const range = document.createRange();
      range.selectNode(node);
      // What is cut off with "…" ends there.
      const { right } = node.parentElement!.getBoundingClientRect();
      for (const { x, y, width, height } of range.getClientRects()) {
        const box = new DOMRect(x, y, Math.min(width, right - x), height);
        const above = document.elementsFromPoint(x + box.width / 2, y + height / 2);
        const own = above.findIndex((element) => element.contains(node));
        const isCovered = above
          .slice(0, own)
          .some((element) => getComputedStyle(element).backgroundColor !== 'rgba(0, 0, 0, 0)');
        if (box.width > 1 && own >= 0 && !isCovered) texts.push({ text: node.textContent ?? '', box });
      }
    }
    const meet = (one: DOMRect, other: DOMRect) =>
      Math.min(one.right, other.right) - Math.max(one.left, other.left) > 2 &&
      Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) > 6;
    return texts.flatMap((one, index) =>
      texts
        .slice(0, index)
        .filter((other) => other.text !== one.text && meet(one.box, other.box))
        .map((other) => `${other.text} / ${one.text}`),
    );
  });

for (const viewport of [
  { width: 320, height: 640 },
  { width: 390, height: 480 },
]) {
  test(`large letters find room in a window of ${viewport.width} × ${viewport.height}`, async ({
    page,
    open,
    backend,
  }) => {
    await page.setViewportSize(viewport);
    await setLetters(page, 150);
    const { store } = backend;
    const pathOf = (folderId = '') =>
      `/folder?externalChatId=${store.table('folders').get(folderId)?.externalChatId}`;
    const sheet = store.table('lists').where('kind', 'ExpenseList')[0];
    await open(`${pathOf(sheet?.folderId)}&listId=${sheet?.id}`);
    await expect(page.getByText('Balance', { exact: true })).toBeVisible();
    const amount = page.getByRole('textbox', { name: 'Amount' }).last();
    await amount.fill('12,345.50');
    expect(await amount.evaluate((input) => input.scrollWidth - input.clientWidth)).toBe(0);
    expect(await findCollisions(page)).toEqual([]);

    await page.goto(`${backend.url}${pathOf(store.table('widgets').all()[0]?.folderId)}`);
    await page.getByRole('button', { name: 'Cape May, Weather forecast' }).click();
    await expect(page.getByText('10 AM', { exact: true }).first()).toBeVisible();
    expect(await findCollisions(page)).toEqual([]);
  });
}

/** Texts of events of which only a part is seen where the hours are scrolled to each full one. */
const findCutTexts = (page: Page) =>
  page.getByText('10am', { exact: true }).evaluate(async (label) => {
    let hours = label.parentElement as HTMLElement;
    while (hours.scrollTop === 0) hours = hours.parentElement as HTMLElement;
    const nextPicture = () => new Promise(requestAnimationFrame);
    const cut: string[] = [];
    for (let hour = 1; hour < 20; hour += 1) {
      hours.scrollTop = hour * 128;
      await nextPicture();
      await nextPicture();
      for (const tile of hours.querySelectorAll<HTMLElement>('[role=button]')) {
        const nodes = document.createTreeWalker(tile, NodeFilter.SHOW_TEXT);
        for (let node = nodes.nextNode(); node; node = nodes.nextNode()) {
          const range = document.createRange();
          range.selectNode(node);
          const { x, y, height } = range.getBoundingClientRect();
          const isSeen = (part: number) => tile.contains(document.elementFromPoint(x + 4, y + part * height));
          if (y < innerHeight / 2 && isSeen(0.25) !== isSeen(0.7)) cut.push(`${hour}: ${node.textContent}`);
        }
      }
    }
    return cut;
  });

for (const percent of [100, 150])
  test(`with letters of ${percent} % no event is cut through above the first hour in sight`, async ({
    page,
    open,
  }) => {
    await page.setViewportSize({ width: 1180, height: 820 });
    await setLetters(page, percent);
    await open('/today?date=2027-05-12&view=week');
    // Until the week is there, the view with two of them may be seen.
    await expect(page.getByRole('button', { name: /^Dentist/ })).toHaveCount(1);
    expect(await findCutTexts(page)).toEqual([]);
  });
