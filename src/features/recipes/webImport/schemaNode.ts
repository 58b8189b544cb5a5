/** An object of a page's schema.org data, with whatever its author has put into it. */
export type SchemaNode = Readonly<Record<string, unknown>>;

export const isNode = (value: unknown): value is SchemaNode =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Types and vocabularies are a text or a list of texts, in short or as an address. */
export const mentions = (value: unknown, word: string): boolean =>
  [value].flat().some((entry) => typeof entry === 'string' && entry.includes(word));
