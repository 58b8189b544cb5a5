import { type ComponentType, lazy } from 'react';
import { Subject } from 'rxjs';
import { HOST } from '@/core/config/constants';
import { wait } from './wait';

type Load<Module> = () => Promise<Module>;
type Components = Record<string, ComponentType>;

const TRIES = 15;
const PAUSE_MS = 2000;
/** Between two files that load ahead, so that the app answers meanwhile. */
const BREATH_MS = 500;

const next: Load<object>[] = [];
const others: Load<object>[] = [];
const loaded = new Map<Load<object>, object>();
/** Tells of each file, once React has heard of it. */
export const arrivals = new Subject<void>();

/**
 * The components of a file that loads when the first of them is shown; `WaitForCode` stands above them.
 * `const { CityMap } = loadLater(() => import('./CityMap'));`
 * What most people open next loads ahead of the others.
 */
export function loadLater<Module extends object>(load: Load<Module>, isNext = false): Module {
  (isNext ? next : others).push(load);
  return new Proxy({} as Module, { get: (_, name) => componentOf(load as Load<object>, String(name)) });
}

function componentOf(load: Load<object>, name: string): ComponentType {
  const pick = (module: object) => ({ default: (module as Components)[name]! });
  return lazy(() => {
    const module = loaded.get(load);
    return module ? atOnce(pick(module)) : keepTrying(load).then(pick);
  });
}

/** React shows what it had to wait for 0.3 seconds later at the earliest, even if a promise was kept already. */
// biome-ignore lint/suspicious/noThenProperty: a thenable is what React asks for.
const atOnce = <T>(value: T) => ({ then: (show: (value: T) => void) => show(value) }) as Promise<T>;

export async function loadNow(load: Load<object>): Promise<object> {
  const module = await load();
  loaded.set(load, module);
  setTimeout(() => arrivals.next());
  return module;
}

const isConnected = () =>
  fetch(HOST, { method: 'HEAD' }).then(
    () => true,
    () => false,
  );

/** React remembers a failure for good, so it gets only that of a file that is missing. */
async function keepTrying(load: Load<object>): Promise<object> {
  for (let tries = 1; ; tries += 1) {
    try {
      return await loadNow(load);
    } catch (error) {
      if (tries >= TRIES && (await isConnected())) throw error;
      await wait(PAUSE_MS);
    }
  }
}

/** Loads what waits, one file after the other: it then opens at once, also without a connection. */
export async function loadAhead(): Promise<void> {
  const take = () => next.shift() ?? others.shift();
  for (let load = take(); load; load = take()) {
    if (loaded.has(load)) continue;
    await wait(BREATH_MS);
    await loadNow(load).catch(() => {});
  }
}
