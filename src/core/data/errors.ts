import { CombinedGraphQLErrors } from '@apollo/client/errors';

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

/** Tells people why something failed, never in the words of a program. */
export function errorSentence(error: unknown): string {
  if (error instanceof TellableError) return error.message;
  if (!CombinedGraphQLErrors.is(error)) return 'Please check your connection and try again.';
  return error.errors.map(({ message }) => message.replace('Validation failed: ', '')).join('\n');
}
