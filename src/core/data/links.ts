import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';
import { OperationTypeNode, print } from 'graphql';
import { from, mergeMap } from 'rxjs';
import { APP_VERSION, BUILD_OWNER, BUILD_SLUG } from '@/core/config/buildConfig';
import { SUPPORT_EMAIL } from '@/core/config/constants';
import { errorIsMaintenanceMode } from '@/core/reporting/errorIsMaintenanceMode';
import { freshenToken, refreshCacheAuthAsync } from '@/core/session/session';
import { showAlert } from '@/core/state/dialogs';
import {
  reactiveIsCutOff,
  reactiveIsMaintenanceMode,
  reactiveTokenResponse,
  type TokenResponse,
} from '@/core/state/reactiveVariables';
import { tellFailure } from './changes';
import { isGone } from './errors';

/** The server's messages that are meant for people; all others are only logged. */
const allowedErrors = [
  'Connection cannot be made with yourself',
  'User schedule cannot have the same name as another schedule ',
  'You have run out of invites',
  'You have exceeded the limit of confirmation code sends',
  'Please wait before sending another confirmation code',
  'Code does not match',
  'responsibility cannot have the same name and time as another responsibility',
  'You do not have access to this discussion.',
].map((text) => text.toLowerCase());

export const buildAuthorizationString = ({ accessToken }: TokenResponse): string =>
  accessToken ? `Bearer ${accessToken}` : '';

export const authHeaders = (): Record<string, string> => ({
  'tarvo-version': APP_VERSION ?? '',
  'expo-experience-owner': BUILD_OWNER,
  'expo-experience-slug': BUILD_SLUG,
  authorization: buildAuthorizationString(reactiveTokenResponse()),
});

export const authLink = new ApolloLink((operation, forward) => {
  const send = () => {
    operation.setContext({ headers: authHeaders() });
    return forward(operation);
  };
  const refresh = freshenToken();
  return refresh ? from(refresh).pipe(mergeMap(send)) : send();
});

/**
 * Takes along what an input has no field for: its retry key, and how the lists and switches that it gives anew were
 * `before`. The server takes in what differs, for others may change them at the same moment. They may move an event, too: its
 * end belongs to the start that its person sees.
 */
export const extensionsLink = new ApolloLink((operation, forward) => {
  const { idempotencyKey, before, input } = operation.getContext();
  if (idempotencyKey) operation.extensions.idempotencyKey = idempotencyKey;
  const isMerged = ([, value]: [string, unknown]) => Array.isArray(value) || typeof value === 'boolean';
  const known = Object.entries(before ?? {}).filter(isMerged);
  if (known.length > 0) operation.extensions.knownBefore = Object.fromEntries(known);
  const { startDate, occurringOn, originalStartDate, originalOccurringOn } = input ?? {};
  const start = startDate ?? occurringOn ?? originalStartDate ?? originalOccurringOn;
  if (start) operation.extensions.startSeen = start;
  return forward(operation);
});

function handleAllowedErrors(messages: readonly string[]): void {
  const shown = messages
    .map((message) => message.replace('Validation failed: ', ''))
    .filter((message) => allowedErrors.some((text) => message.toLowerCase().includes(text)));
  if (shown.length === 0) return;
  showAlert('Warning', `${shown.join(', ')}\n\n If problem persists, please reach out to ${SUPPORT_EMAIL}`);
}

export const errorLink = new ErrorLink(({ error, operation }) => {
  if (!CombinedGraphQLErrors.is(error)) {
    console.warn('Network Error:', error.message);
    if (errorIsMaintenanceMode(error)) reactiveIsMaintenanceMode(true);
    // It goes on by itself, and everything else may be answered.
    else if (operation.operationType === OperationTypeNode.SUBSCRIPTION) return;
    else reactiveIsCutOff(true);
    tellFailure();
    return;
  }
  const messages = error.errors.map(({ message }) => message);
  // A screen says itself that what it shows is gone, which is asked for once more when it closes.
  const isTold = operation.operationType === OperationTypeNode.QUERY && isGone(error);
  // Nobody should be warned of a request that nobody made.
  if (!isTold && !operation.getContext().inBackground) handleAllowedErrors(messages);
  console.warn('GQL Error:', operation.operationName, ...messages);
  console.debug(print(operation.query));
  if (messages.includes('Authenticated user required')) refreshCacheAuthAsync().then(tellFailure);
});
