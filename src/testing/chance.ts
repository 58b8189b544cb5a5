/** Random numbers below 1: the same ones for the same seed. */
export const chance = (seed: number) => () => {
  seed = (seed + 0x6d2b79f5) | 0;
  const mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  const next = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((next ^ (next >>> 14)) >>> 0) / 2 ** 32;
};
