import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  type DocumentNode,
  defaultFieldResolver,
  type ExecutionResult,
  execute,
  GraphQLError,
  GraphQLObjectType,
  type GraphQLSchema,
  GraphQLUnionType,
  getOperationAST,
  parse,
  validate,
} from 'graphql';
import type { Context } from '../context.ts';
import { resolvers } from '../domains/resolvers.ts';
import { ShareUsedUp } from '../storage/shares.ts';
import { asksTooMuch, checkLength } from './limits.ts';
import { change, checkTime, countLetters, isTooMuch, withTimeLimit } from './timeLimit.ts';

export interface Operation {
  query: string;
  operationName?: string | null;
  variables?: Record<string, unknown> | null;
  extensions?: {
    idempotencyKey?: string;
    knownBefore?: Record<string, unknown>;
    startSeen?: string;
    socketId?: string;
  } | null;
}

type Resolve = (source: unknown, args: unknown, context: Context, info: unknown) => unknown;
type Checked = { document: DocumentNode; errors: readonly GraphQLError[] };

const domains = join(import.meta.dirname, '../domains');

let built: GraphQLSchema | undefined;

function getSchema(): GraphQLSchema {
  if (built) return built;
  const folders = readdirSync(domains, { withFileTypes: true }).filter((entry) => entry.isDirectory());
  const files = ['schema.graphql', ...folders.map(({ name }) => `${name}/schema.graphql`)];
  const schema = buildSchema(files.map((file) => readFileSync(join(domains, file), 'utf8')).join('\n'));
  for (const [name, fields] of Object.entries(resolvers)) {
    const type = schema.getType(name);
    if (!(type instanceof GraphQLObjectType))
      throw new Error(`Resolvers for ${name}, which is no object type`);
    for (const [field, resolve] of Object.entries(fields)) {
      const target = type.getFields()[field];
      if (!target) throw new Error(`A resolver for ${name}.${field}, which the schema doesn't have`);
      target.resolve = limited(
        name === 'Mutation' ? inTime(resolve as Resolve) : (resolve as Resolve),
      ) as typeof target.resolve;
    }
  }
  for (const root of [schema.getQueryType(), schema.getMutationType()]) {
    for (const { name, resolve } of Object.values(root?.getFields() ?? {}))
      if (!resolve) throw new Error(`No resolver for ${name}`);
  }
  for (const type of Object.values(schema.getTypeMap())) {
    if (type instanceof GraphQLUnionType) type.resolveType = typeOf;
  }
  built = schema;
  return schema;
}

/** In characters of all together; parsed, each takes up to a hundred bytes. The app's own have 150,000. */
const MOST_KEPT = 500_000;
/** The app's own are 6,000 characters long at most. */
const LONGEST_KEPT = 20_000;
/** Names and signs; the app's own have 1,000 at most. Checking a long question takes seconds. */
const MOST_TOKENS = 5000;
const checkedQueries = new Map<string, Checked>();
let kept = 0;

/** The parsed document. An app sends the same texts again and again, so each is parsed and checked once. */
export function read(query: string): Checked {
  const cached = checkedQueries.get(query);
  if (cached) return cached;
  const document = parse(query, { noLocation: true, maxTokens: MOST_TOKENS });
  const errors = validate(getSchema(), document);
  const checked = { document, errors: errors.length > 0 ? errors : asksTooMuch(document) };
  if (query.length > LONGEST_KEPT) return checked;
  if (kept + query.length > MOST_KEPT) {
    checkedQueries.clear();
    kept = 0;
  }
  kept += query.length;
  checkedQueries.set(query, checked);
  return checked;
}

/** The one way to every resolver: what it is given is checked here, whether it came in a variable or in the document. */
const limited =
  (resolve: Resolve): Resolve =>
  (source, args, context, info) => {
    checkTime();
    checkLength('', args);
    const value = resolve(source, args, context, info);
    if (typeof value === 'string') countLetters(value.length);
    return value;
  };
const fieldResolver = limited(defaultFieldResolver as Resolve) as typeof defaultFieldResolver;

/** Runs one operation. It is synchronous from end to end, as all resolvers are. */
export function run(operation: Operation, context: Context, rootValue?: unknown): ExecutionResult {
  const { document, errors } = read(operation.query);
  if (errors.length > 0) return { errors };
  const { operationName, variables } = operation;
  const answer = (contextValue: Context) =>
    withTimeLimit(() =>
      execute({
        schema: getSchema(),
        document,
        rootValue,
        contextValue,
        variableValues: variables ?? {},
        operationName,
        fieldResolver,
      }),
    ) as ExecutionResult;
  const isMutation = getOperationAST(document, operationName)?.operation === 'mutation';
  const result = isMutation ? wholly(context, answer) : answer(context);
  const refusal = result.errors?.find(isTooMuch);
  return refusal ? { errors: [refusal] } : result;
}

const inTime =
  (resolve: Resolve): Resolve =>
  (...args) =>
    change(() => resolve(...args));

/**
 * What is told as failed hasn't been done: the changes of a request, and what they announce, send or put off, count only
 * once all of them have succeeded and their answer is there.
 */
function wholly(context: Context, answer: (own: Context) => ExecutionResult): ExecutionResult {
  const outcomes: (() => void)[] = [];
  const own: Context = {
    ...context,
    changed: (change) => void outcomes.push(() => context.changed(change)),
    later: (delayMs, work) => void outcomes.push(() => context.later(delayMs, work)),
    post: (letter) => void outcomes.push(() => context.post(letter)),
  };
  let result: ExecutionResult = {};
  try {
    context.store.transaction(() => {
      result = answer(own);
      if (result.errors) throw result.errors[0];
    }, context.viewer);
  } catch (error) {
    if (result.errors) return { data: null, errors: result.errors };
    if (error instanceof ShareUsedUp) return { data: null, errors: [new GraphQLError(error.message)] };
    throw error;
  }
  for (const come of outcomes) come();
  return result;
}

/** Records that can stand in a union carry their type: tools as `kind`, others as `__typename`. */
const typeOf = (value: { __typename?: string; kind?: string }) => value.__typename ?? value.kind;
