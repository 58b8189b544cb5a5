/** Takes the time that work needs. On a busy machine time also passes without any being done. */
export class Stopwatch {
  readonly #start = performance.now();
  readonly #before = process.cpuUsage();

  get ms(): number {
    const { user, system } = process.cpuUsage(this.#before);
    return Math.min(performance.now() - this.#start, (user + system) / 1000);
  }

  /** To be asked often: the first look is a quick one. */
  hasPassed = (ms: number): boolean => performance.now() - this.#start > ms && this.ms > ms;
}
