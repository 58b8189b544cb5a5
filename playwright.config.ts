import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { HOME_ADDRESS } from './e2e/homeAddress.ts';
import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: availableParallelism(),
  // The second run is there to be recorded. Only the whole check, on a shared machine, lets it count.
  retries: 1,
  failOnFlakyTests: !process.env.CI,
  // None of these is met by a journey that goes on, however slow the machine.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  reporter: [['list']],
  use: {
    // Names what was waited for.
    actionTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    timezoneId: 'America/New_York',
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-quic',
        '--disable-background-networking',
        // As an address in a home's network: without https, browsers keep from its pages what localhost gets.
        `--host-resolver-rules=MAP ${HOME_ADDRESS} 127.0.0.1`,
      ],
    },
  },
});
