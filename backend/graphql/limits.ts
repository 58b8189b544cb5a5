const LONGEST_TEXT = 1000;
const MOST_ENTRIES = 5000;

const LONGER: Record<string, number> = {
  // Into a name, people paste a whole message. A filter may name many records.
  name: 20_000,
  query: 20_000,
  // What people write and collect has the whole request to itself.
  body: Infinity,
  description: Infinity,
  location: Infinity,
  metadata: Infinity,
  prompt: Infinity,
  url: Infinity,
};

const figure = (count: number) => count.toLocaleString('en');

/**
 * Checks what an argument or a field of an input is given. One that isn't named above takes short texts only: a long
 * rule or search term would hold everybody up.
 */
export function checkLength(name: string, value: unknown): void {
  if (typeof value === 'string') {
    const longest = LONGER[name] ?? LONGEST_TEXT;
    if (value.length > longest)
      throw new Error(`"${value.slice(0, 30)}…" is too long. It may have ${figure(longest)} characters.`);
  } else if (Array.isArray(value)) {
    if (value.length > MOST_ENTRIES)
      throw new Error(`${figure(value.length)} are too many at once. ${figure(MOST_ENTRIES)} are possible.`);
    for (const entry of value) checkLength(name, entry);
  } else if (typeof value === 'object') {
    for (const key in value) checkLength(key, value[key as never]);
  }
}
