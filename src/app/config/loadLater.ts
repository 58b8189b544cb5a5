import { type ComponentType, lazy } from 'react';
import { wait } from './wait';

const TRIES = 15;
const PAUSE_MS = 2000;
/** Between two files that load ahead, so that the app answers meanwhile. */
const BREATH_MS = 500;

const waiting: (() => Promise<object>)[] = [];

/**
 * The components of a file that loads when the first of them is shown; a `Suspense` stands above them.
 * `const { CityMap } = loadLater(() => import('./CityMap'));`
 */
export function loadLater<Module extends object>(load: () => Promise<Module>): Module {
  waiting.push(load);
  const component = (name: keyof Module) =>
    lazy(async () => ({ default: (await keepTrying(load))[name] as ComponentType }));
  return new Proxy({} as Module, { get: (_, name) => component(name as keyof Module) });
}

/** React remembers a failure for good, a connection doesn't. */
async function keepTrying<T>(load: () => Promise<T>): Promise<T> {
  for (let tries = 1; tries < TRIES; tries += 1) {
    try {
      return await load();
    } catch {
      await wait(PAUSE_MS);
    }
  }
  return load();
}

/** Loads what waits, one file after the other: it then opens at once, also without a connection. */
export async function loadAhead(): Promise<void> {
  for (let load = waiting.shift(); load; load = waiting.shift()) {
    await wait(BREATH_MS);
    await load().catch(() => {});
  }
}
