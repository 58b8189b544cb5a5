import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 6,
  // A shared machine may slow one past its end. The report names what needed its second try.
  retries: process.env.CI ? 1 : 0,
  timeout: 45_000,
  // Other work on the machine may slow the app down; a test that passes doesn't wait.
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    timezoneId: 'America/New_York',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
      args: ['--disable-quic', '--disable-background-networking'],
    },
  },
});
