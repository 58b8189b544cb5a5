const TRIAL = 'tarvo-trial';

function canStore(): boolean {
  try {
    localStorage.setItem(TRIAL, TRIAL);
    localStorage.removeItem(TRIAL);
    return true;
  } catch {
    return false;
  }
}

/** What was stored before a browser's store was full can still be read. */
function readAll(): [string, string][] {
  try {
    return Object.entries(localStorage);
  } catch {
    return [];
  }
}

/** Whether the browser keeps nothing for this page. The app then goes on from memory. */
export const isForgetful = !canStore();

/** The window in which somebody signs in hands its answer back through the store of the page that opened it. */
function storeOfOpener(): Storage | undefined {
  try {
    return window.opener?.localStorage;
  } catch {
    return undefined;
  }
}

function storeInMemory(): object {
  const kept = new Map(readAll());
  const own = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, String(value)),
    removeItem: (key: string) => void kept.delete(key),
    clear: () => kept.clear(),
    key: (index: number) => [...kept.keys()][index] ?? null,
  };
  return new Proxy(own, {
    get: (target, name) => (name === 'length' ? kept.size : Reflect.get(target, name)),
    ownKeys: () => [...kept.keys()],
    getOwnPropertyDescriptor: (_, name) => ({
      value: kept.get(String(name)),
      enumerable: true,
      configurable: true,
    }),
  });
}

if (isForgetful) Object.defineProperty(window, 'localStorage', { value: storeOfOpener() ?? storeInMemory() });
