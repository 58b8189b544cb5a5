// The machine's network and timers do the work here: those of a phone need its native side.
const own = Object.getOwnPropertyDescriptors(globalThis) as Record<string, PropertyDescriptor>;
const KEPT = ['navigator', 'performance', 'console'];

let waiting = 0;
let lastNews = 0;
export const tellNews = (): void => {
  lastNews = Date.now();
};
/** Nothing has been drawn or answered for so long, and nothing is asked for. */
export const isQuiet = (ms: number): boolean => waiting === 0 && Date.now() - lastNews > ms;

/** After React Native and Expo have put their own in its place. */
export function takeMachineBack(): void {
  for (const [name, property] of Object.entries(own))
    if (!KEPT.includes(name) && property.configurable) Object.defineProperty(globalThis, name, property);
  const { fetch } = globalThis;
  globalThis.fetch = (...request) => {
    waiting++;
    return fetch(...request).finally(() => {
      waiting--;
      tellNews();
    });
  };
}
