// The web app as it is released, opened in Chromium.
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { type Browser, chromium, type Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/server.ts';
import { signIn } from '../backend/testing.ts';
import { findChromium } from '../scripts/chromium.mjs';

const PHONE = { width: 390, height: 844 };

/** The middle one of so many counts. */
export const ROUNDS = 3;

/** What `index.ts` can show. */
export type Face = 'app' | 'gallery' | 'empty';

/** Gives the folder. */
export async function buildWeb(face: Face): Promise<string> {
  if (!process.env.BENCH_BUILT) await promisify(execFile)(process.execPath, ['scripts/build.mjs', face]);
  return `dist/${face}`;
}

export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-quic', '--disable-background-networking'],
  });

/** A page in a browser without a past; `slower` divides the speed of its processor. */
export async function newPage(browser: Browser, slower = 1): Promise<Page> {
  const context = await browser.newContext({ viewport: PHONE, hasTouch: true });
  const page = await context.newPage();
  await slowDown(page, slower);
  return page;
}

export async function slowDown(page: Page, rate: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

export const serve = async (folder: string | Promise<string>): Promise<Backend> =>
  startBackend({ demo: true, staticDir: await folder });

/** Leaves the session of a member of the demo family in the browser, as a sign-in would. */
export async function signInPage(page: Page, backend: Backend, person = 'person-nora'): Promise<void> {
  const { access_token, refresh_token, expires_in } = signIn(backend, person);
  const record = {
    accessToken: access_token,
    refreshToken: refresh_token,
    expiresIn: expires_in,
    issuedAt: Math.floor(Date.now() / 1000),
  };
  await page.addInitScript(
    (text) => localStorage.getItem('app-oauth-key') ?? localStorage.setItem('app-oauth-key', text),
    JSON.stringify(record),
  );
}

/** Milliseconds from the start of the page until the text is painted. */
export const painted = (page: Page, text: string): Promise<number> =>
  page.evaluate(
    (wanted) =>
      new Promise<number>((done) => {
        const look = () => {
          if (document.getElementById('root')?.textContent?.includes(wanted))
            requestAnimationFrame(() => setTimeout(() => done(performance.now())));
          else requestAnimationFrame(look);
        };
        look();
      }),
    text,
  );

export const median = (values: readonly number[]): number =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
