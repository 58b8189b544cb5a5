// The parts that screens are made of, each on its page in the gallery build.
import { readdirSync } from 'node:fs';
import { startBackend } from '../backend/server.ts';
import { expect, test } from './app.ts';
import { findBarriers } from './barriers.ts';

const NEEDS_A_MEMBER = 'FamilyPhotos';
const names = readdirSync('e2e/gallery/pages')
  .map((file) => file.replace('.tsx', ''))
  .filter((name) => name !== NEEDS_A_MEMBER);

for (const viewport of [
  { width: 390, height: 844 },
  { width: 1180, height: 820 },
]) {
  test.describe(`${viewport.width} points wide`, () => {
    test.use({ viewport });

    test('every part draws and complains of nothing', async ({ page }) => {
      const gallery = await startBackend({ staticDir: process.env.GALLERY_DIR ?? 'dist/gallery' });
      const complaints = new Set<string>();
      let shown = '';
      page.on('pageerror', () => complaints.add(shown));
      page.on('console', (line) => line.type() === 'error' && complaints.add(`${shown}: ${line.text()}`));
      for (const name of names) {
        shown = name;
        await page.goto(`${gallery.url}/?page=${name}`);
        const content = page.locator('#root').getByText(/\w/).or(page.locator('#root img'));
        await expect(content.first(), name).toBeVisible();
        for (const barrier of await findBarriers(page)) complaints.add(`${name}: ${barrier}`);
      }
      await gallery.close();
      // One page is there to break.
      expect([...complaints].filter((text) => !text.startsWith('Crash: '))).toEqual([]);
      expect(complaints.size).toBeGreaterThan(0);
    });
  });
}
