import { execSync } from 'node:child_process';
import { defineConfig } from '@playwright/test';

const executablePath = process.env.CHROMIUM ?? execSync('command -v chromium', { encoding: 'utf8' }).trim();

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 6,
  use: {
    baseURL: 'http://127.0.0.1:4180',
    viewport: { width: 420, height: 800 },
    launchOptions: { executablePath, args: ['--disable-quic', '--disable-background-networking'] },
  },
  webServer: { command: 'node scripts/serve.mjs dist 4180', port: 4180 },
});
