/** Prints the median of several runs; the first one, on cold code, stands beside it. */
export async function measure<T>(
  name: string,
  run: (round: number) => T | Promise<T>,
  rounds = 9,
): Promise<T> {
  const times: number[] = [];
  let result: T | undefined;
  for (let round = 0; round < rounds; round += 1) {
    const start = performance.now();
    result = await run(round);
    times.push(performance.now() - start);
  }
  const [first = 0] = times;
  const median = times.toSorted((a, b) => a - b)[Math.floor(rounds / 2)] ?? 0;
  console.log(`${name}: ${median.toFixed(1)} ms (first run ${first.toFixed(1)} ms)`);
  return result as T;
}
