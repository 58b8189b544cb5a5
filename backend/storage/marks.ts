import { createHash } from 'node:crypto';

/** Enough to see whether two values are the same, and nothing to read of what has been deleted. */
export const markOf = (value: unknown): string =>
  createHash('sha256').update(JSON.stringify(value)).digest('base64url').slice(0, 12);
