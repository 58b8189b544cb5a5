import { phone } from './phone';

const seen = new Set<string>();
const LINES = 8;

/** Of a longer text the beginning says enough. */
const textOf = (part: unknown): string =>
  part instanceof Error ? (part.stack ?? String(part)) : (String(part).split('\n')[0] ?? '');

/** Every error and every warning is one, and said once. */
export const faults = {
  screen: 'Start',
  count: 0,
  report(...parts: unknown[]): void {
    const lines = parts.map(textOf).join(' ').split('\n');
    const [first = ''] = lines;
    if (seen.has(first)) return;
    seen.add(first);
    faults.count++;
    process.stdout.write(`✘ ${phone.platform}, ${faults.screen}: ${lines.slice(0, LINES).join('\n')}\n`);
  },
};

console.error = faults.report;
console.warn = faults.report;
console.log = () => {};
console.debug = () => {};
process.on('unhandledRejection', (error) => faults.report(error));
process.on('uncaughtException', (error) => faults.report(error));
