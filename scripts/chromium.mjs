// Finds a Chromium for the browser tests, or installs one where that needs no question.
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';

// The first draws no window, which takes a good part of the work off the machine.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function onPath(name) {
  try {
    return execFileSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
}

const find = () => process.env.CHROMIUM || NAMES.map(onPath).find(Boolean) || PLACES.find(existsSync);

export function findChromium() {
  const found = find();
  if (found) return found;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium for the browser tests …');
    const options = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    execFileSync('apt-get', ['update', '-qq'], options);
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell'], options);
    return find();
  }
  console.error('The browser tests need Chromium: install it, or name its program in the variable CHROMIUM.');
  process.exit(1);
}
