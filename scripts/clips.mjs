// Films the animated drawings of src/assets/videos, one loop each, into an MP4 beside its source:
//   node scripts/clips.mjs [name…]
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';

const RATE = 25;
const root = fileURLToPath(new URL('..', import.meta.url));
const folder = join(root, 'src/assets/videos');
const font = readFileSync(
  join(root, 'node_modules/@expo-google-fonts/red-hat-display/700Bold/RedHatDisplay_700Bold.ttf'),
  'base64',
);
const names = process.argv.slice(2);

async function record({ frames, width, height, rate }) {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const pictures = await Promise.all(
    frames.map(async (frame) =>
      createImageBitmap(await (await fetch(`data:image/png;base64,${frame}`)).blob()),
    ),
  );
  const context = canvas.getContext('2d');
  const stream = canvas.captureStream(0);
  const recorder = new MediaRecorder(stream, {
    mimeType: 'video/mp4;codecs=avc1.42E01E',
    videoBitsPerSecond: 700_000,
  });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const stopped = new Promise((resolve) => {
    recorder.onstop = resolve;
  });
  recorder.start();
  for (const picture of pictures) {
    context.drawImage(picture, 0, 0);
    stream.getVideoTracks()[0].requestFrame();
    await new Promise((resolve) => setTimeout(resolve, 1000 / rate));
  }
  recorder.stop();
  await stopped;
  const bytes = new Uint8Array(await new Blob(parts).arrayBuffer());
  return Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
}

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const file of readdirSync(folder).filter((file) => file.endsWith('.svg'))) {
  if (names.length && !names.some((name) => file.includes(name))) continue;
  const svg = readFileSync(join(folder, file), 'utf8');
  const [width, height, seconds] = ['width', 'height', 'data-seconds'].map((name) =>
    Number(new RegExp(` ${name}="([\\d.]+)"`).exec(svg)[1]),
  );
  await page.setViewportSize({ width, height });
  await page.setContent(
    `<style>@font-face{font-family:Tarvo;src:url(data:font/ttf;base64,${font})}body{margin:0}svg{display:block}</style>${svg}`,
  );
  await page.evaluate(() => document.fonts.load('20px Tarvo'));
  await page.evaluate(() => document.querySelector('svg').pauseAnimations());
  const frames = [];
  for (let frame = 0; frame < seconds * RATE; frame++) {
    await page.evaluate((time) => document.querySelector('svg').setCurrentTime(time), frame / RATE);
    frames.push((await page.screenshot()).toString('base64'));
  }
  const film = await page.evaluate(record, { frames, width, height, rate: RATE });
  writeFileSync(join(folder, file.replace(/svg$/, 'mp4')), film, 'latin1');
  console.log(file, `${Math.round(film.length / 1024)} KB`);
}
await browser.close();
