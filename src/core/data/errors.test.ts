import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { expect, test } from 'vitest';
import { errorSentence, isGone, TellableError } from './errors';

const refusal = (message: string, code?: string) =>
  new CombinedGraphQLErrors({ errors: [{ message, extensions: code ? { code } : undefined }] });
const outOfOrder = (bodyText: string) =>
  new ServerError('', { bodyText, response: new Response(null, { status: 500 }) });
const STORAGE = 'Your storage is full. Please make some room and try again.';
const CONNECTION = 'Please check your connection and try again.';

test.each([
  [refusal("It isn't there anymore.", 'NOT_FOUND'), "It isn't there anymore.", true],
  [refusal('You do not have access to this discussion.'), 'You do not have access to this discussion.', true],
  [refusal('Validation failed: Code does not match'), 'Code does not match', false],
  [new TypeError('Failed to fetch'), CONNECTION, false],
  [outOfOrder('{"error":"There is no room left."}'), 'There is no room left.', false],
  [outOfOrder('<h1>Bad gateway</h1>'), CONNECTION, false],
  [new TellableError('This is no picture.'), 'This is no picture.', false],
  [Object.assign(new Error('Failed to write data'), { code: 'ERR_FAILED_TO_WRITE_IMAGE' }), STORAGE, false],
  [new Error('→ Caused by: write failed: ENOSPC (No space left on device)'), STORAGE, false],
  [undefined, CONNECTION, false],
])('%s tells people why, and whether the thing is gone', (error, sentence, gone) => {
  expect(errorSentence(error)).toBe(sentence);
  expect(isGone(error)).toBe(gone);
});
