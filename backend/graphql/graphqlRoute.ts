import { GraphQLError, getOperationAST } from 'graphql';
import type { Change } from '../context.ts';
import { findTool } from '../domains/tools/tools.ts';
import { HttpError, json, type Route, readJson } from '../http.ts';
import type { Subscriptions } from '../live/subscriptions.ts';
import { sessionOf } from '../signIn/sessions.ts';
import type { Store } from '../storage/store.ts';
import { type Operation, read, run } from './graphql.ts';

const failed = (message: string, status: number) => json({ data: null, errors: [{ message }] }, status);

/** Resolvers refuse with plain errors, whose messages are for people. Anything else is a fault of the service itself. */
function isFault({ originalError }: GraphQLError): boolean {
  if (!originalError || originalError instanceof GraphQLError) return false;
  return originalError.constructor !== Error || 'code' in originalError;
}

/** The tools of whose content a request has changed something, by kind. Nothing if it may have changed anything else. */
function toolsChanged(store: Store, changes: readonly Change[]): { tool: string }[] | undefined {
  const kinds = new Set<string>();
  for (const change of changes) {
    const tool = 'toolId' in change && change.what !== 'tool' ? findTool(store, change.toolId) : undefined;
    if (!tool) return undefined;
    kinds.add(tool.kind);
  }
  return kinds.size > 0 ? [...kinds].map((tool) => ({ tool })) : undefined;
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
    const { changed } = context;
    const changes: Change[] = [];
    context.changed = (change) => {
      changes.push(change);
      changed(change);
    };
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
      const told = toolsChanged(service.store, changes);
      return json(told ? { ...result, extensions: { changes: told } } : result);
    } catch (error) {
      if (error instanceof GraphQLError) return failed(error.message, 400);
      if (error instanceof HttpError) return failed(error.message, error.status);
      throw error;
    }
  };
