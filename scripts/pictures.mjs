// Exports every drawing under src/assets/images and backend/seed/pictures (as WebP) and src/assets/app (as PNG) beside
// its source, at the size the drawing names. Run it after changing one; names limit it to the drawings that hold them:
//   node scripts/pictures.mjs [name…]
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const names = process.argv.slice(2);

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
let total = 0;
for (const [folder, type, ending] of [
  ['src/assets/images', 'image/webp', 'webp'],
  ['backend/seed/pictures', 'image/webp', 'webp'],
  ['src/assets/app', 'image/png', 'png'],
]) {
  for (const file of readdirSync(join(root, folder), { recursive: true })) {
    if (!file.endsWith('.svg') || (names.length && !names.some((name) => file.includes(name)))) continue;
    const source = join(root, folder, file);
    const address = await page.evaluate(
      async ([svg, type]) => {
        const image = new Image();
        image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
        await image.decode();
        const canvas = document.createElement('canvas');
        canvas.width = image.naturalWidth;
        canvas.height = image.naturalHeight;
        canvas.getContext('2d').drawImage(image, 0, 0, canvas.width, canvas.height);
        // Gradients would show blocks.
        return canvas.toDataURL(type, svg.includes('Gradient') ? 1 : 0.86);
      },
      [readFileSync(source, 'utf8'), type],
    );
    const bytes = Buffer.from(address.split(',')[1], 'base64');
    writeFileSync(source.replace(/svg$/, ending), bytes);
    total += bytes.length;
  }
}
await browser.close();
console.log(`${Math.round(total / 1024)} KB`);
