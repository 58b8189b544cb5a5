import { GraphQLError, getOperationAST } from 'graphql';
import { HttpError, json, type Route, readJson } from '../http.ts';
import type { Subscriptions } from '../live/subscriptions.ts';
import { sessionOf } from '../signIn/sessions.ts';
import { type Operation, read, run } from './graphql.ts';

const failed = (message: string, status: number) => json({ data: null, errors: [{ message }] }, status);

/** Resolvers refuse with plain errors, whose messages are for people. Anything else is a fault of the service itself. */
function isFault({ originalError }: GraphQLError): boolean {
  if (!originalError || originalError instanceof GraphQLError) return false;
  return originalError.constructor !== Error || 'code' in originalError;
}

export const graphqlRoute =
  (subscriptions: Subscriptions): Route =>
  async (call, service) => {
    const session = sessionOf(service.store, call.request.headers.authorization, service.now());
    const person = service.store.table('people').get(session?.personId);
    if (!person) return failed('Authenticated user required', 200);
    const operation = (await readJson(call)) as unknown as Operation;
    const { socketId } = operation.extensions ?? {};
    const context = service.contextFor(person, call.baseUrl, session?.chainId, socketId);
    context.retryKey = operation.extensions?.idempotencyKey;
    context.knownBefore = operation.extensions?.knownBefore;
    context.startSeen = operation.extensions?.startSeen;
    try {
      const { document, errors } = read(String(operation.query ?? ''));
      const isSubscription = getOperationAST(document, operation.operationName)?.operation === 'subscription';
      if (isSubscription && errors.length === 0)
        return json({ data: null }, 200, { 'x-subscription-id': subscriptions.open(operation, context) });
      const result = run(operation, context);
      const fault = result.errors?.find(isFault);
      if (fault) throw fault.originalError;
      return json(result);
    } catch (error) {
      if (error instanceof GraphQLError) return failed(error.message, 400);
      if (error instanceof HttpError) return failed(error.message, error.status);
      throw error;
    }
  };
