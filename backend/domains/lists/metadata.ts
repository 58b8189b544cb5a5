/** The fields that only some kinds of lists and items have, which apps send as JSON. */
export function readMetadata(text: string | null | undefined): Record<string, unknown> {
  if (!text) return {};
  try {
    const value: unknown = JSON.parse(text);
    if (typeof value === 'object' && value !== null && !Array.isArray(value))
      return value as Record<string, unknown>;
  } catch {}
  throw new Error('The metadata must be a JSON object.');
}
