const HOLD_MS = 3000;
const PAUSE_MS = 200;

/** Does the work once no other tab does work of this name. */
export async function inOneTab<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  if (navigator.locks) return (await navigator.locks.request(name, work)) as Result;
  // Browsers have no locks for pages that come over plain http, as in a home network.
  const key = `busy-${name}`;
  while (Number(localStorage.getItem(key)) > Date.now()) await new Promise((go) => setTimeout(go, PAUSE_MS));
  // A tab that ends without a word lets go by itself.
  const hold = () => {
    try {
      localStorage.setItem(key, String(Date.now() + HOLD_MS));
    } catch {
      // Without room in the store, two tabs may work at once.
    }
  };
  const letGo = () => localStorage.removeItem(key);
  window.addEventListener('pagehide', letGo);
  hold();
  const holding = setInterval(hold, HOLD_MS / 3);
  try {
    return await work();
  } finally {
    clearInterval(holding);
    window.removeEventListener('pagehide', letGo);
    letGo();
  }
}
