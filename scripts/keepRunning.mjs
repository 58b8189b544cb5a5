/** As the service ends when another try would be in vain. */
const CANNOT_START = 78;
const LONGEST_PAUSE = 300;
/** After so many seconds an end has nothing to do with the one before. */
const STEADY = 600;

/** Starts the service again whenever it ends unexpectedly, and tells how it ended otherwise. */
export async function keepRunning(start) {
  for (let pause = 1; ; pause = Math.min(pause * 2, LONGEST_PAUSE)) {
    const startedAt = Date.now();
    const code = await new Promise((done) => start().on('exit', done));
    if (code === 0 || code === CANNOT_START) return code;
    if (Date.now() - startedAt > STEADY * 1000) pause = 1;
    console.error(`Tarvo has stopped unexpectedly. It starts again in ${pause} s.`);
    await new Promise((done) => setTimeout(done, pause * 1000));
  }
}
