import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';

/** A failure of the app's own whose message is meant for people. */
export class TellableError extends Error {}

/** Begins the server's texts for what somebody can't see, or no longer: "this discussion.", "this event." */
const NO_ACCESS = 'You do not have access to';

/** Whether the server no longer gives out what was asked for. Any other failure may pass. */
export const isGone = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) &&
  error.errors.some(
    ({ message, extensions }) => extensions?.code === 'NOT_FOUND' || message.startsWith(NO_ACCESS),
  );

/** Whether the server would do it for whoever has read what it says. */
export const asksFirst = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) && error.errors.some(({ extensions }) => extensions?.code === 'ASK_FIRST');

/** What the service says of a failure of its own. A proxy before it answers with anything. */
function ownSentence(answer: string): string | undefined {
  try {
    const { error } = JSON.parse(answer);
    return typeof error === 'string' ? error : undefined;
  } catch {
    return undefined;
  }
}

/** How phones tell that a file finds no room: by a code, or only in the system's words. */
const NO_ROOM = /ERR_(FAILED_TO_(CREATE_FILE|WRITE_(IMAGE|EXIF))|IMAGE_WRITE_FAILED)|ENOSPC/;
const hasNoRoom = (error: unknown): boolean =>
  error instanceof Error && NO_ROOM.test(`${'code' in error && error.code} ${error.message}`);

/** Tells people why something failed, never in the words of a program. */
export function errorSentence(error: unknown): string {
  if (error instanceof TellableError) return error.message;
  if (CombinedGraphQLErrors.is(error))
    return error.errors.map(({ message }) => message.replace('Validation failed: ', '')).join('\n');
  if (hasNoRoom(error)) return 'Your storage is full. Please make some room and try again.';
  return (
    (ServerError.is(error) && ownSentence(error.bodyText)) || 'Please check your connection and try again.'
  );
}

/** The server has understood and won't do it, however often it is asked. Its errors of GraphQL mean the same. */
export class Refusal extends TellableError {}

export const isRefusal = (error: unknown): boolean =>
  error instanceof Refusal ||
  (CombinedGraphQLErrors.is(error) && !error.message.includes('Authenticated user required'));
