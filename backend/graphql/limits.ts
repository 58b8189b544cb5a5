import { type DocumentNode, GraphQLError, Kind, OperationTypeNode, type SelectionSetNode } from 'graphql';

/** The app's own documents are 7 deep. People and folders name each other: each level more multiplies the work. */
const DEEPEST = 12;
/** The app's own make 2 at most. Everybody else waits for all changes of a request. */
const MOST_CHANGES = 5;

const LONGEST_TEXT = 1000;
const MOST_ENTRIES = 5000;

const LONGER: Record<string, number> = {
  // Into a name, people paste a whole message. A filter may name many records.
  name: 20_000,
  query: 20_000,
  url: 20_000,
  // What people write and collect has the whole request to itself.
  body: Infinity,
  description: Infinity,
  location: Infinity,
  metadata: Infinity,
  prompt: Infinity,
};

const figure = (count: number) => count.toLocaleString('en');

/**
 * Checks what an argument or a field of an input is given. One that isn't named above takes short texts only: a long
 * rule or search term would hold everybody up.
 */
export function checkLength(name: string, value: unknown): void {
  if (typeof value === 'string') {
    const longest = LONGER[name] ?? LONGEST_TEXT;
    if (value.length > longest)
      throw new Error(`"${value.slice(0, 30)}…" is too long. It may have ${figure(longest)} characters.`);
  } else if (Array.isArray(value)) {
    if (value.length > MOST_ENTRIES)
      throw new Error(`${figure(value.length)} are too many at once. ${figure(MOST_ENTRIES)} are possible.`);
    for (const entry of value) checkLength(name, entry);
  } else if (typeof value === 'object') {
    for (const key in value) checkLength(key, value[key as never]);
  }
}

/** For a document that is valid otherwise: its fragments don't name themselves. */
export function asksTooMuch({ definitions }: DocumentNode): GraphQLError[] {
  const fragments = new Map<string, SelectionSetNode>();
  for (const definition of definitions)
    if (definition.kind === Kind.FRAGMENT_DEFINITION)
      fragments.set(definition.name.value, definition.selectionSet);

  const depths = new Map<SelectionSetNode, number>();
  const depthOf = (set: SelectionSetNode | undefined): number => {
    if (!set) return 0;
    const depth =
      depths.get(set) ??
      Math.max(
        ...set.selections.map((entry) =>
          entry.kind === Kind.FRAGMENT_SPREAD
            ? depthOf(fragments.get(entry.name.value))
            : depthOf(entry.selectionSet) + (entry.kind === Kind.FIELD ? 1 : 0),
        ),
      );
    depths.set(set, depth);
    return depth;
  };

  /** Each fragment counts once, as it is run. */
  const countFields = (set: SelectionSetNode | undefined, counted = new Set<SelectionSetNode>()): number => {
    if (!set || counted.has(set)) return 0;
    counted.add(set);
    const counts = set.selections.map((entry) => {
      if (entry.kind === Kind.FIELD) return 1;
      const inner =
        entry.kind === Kind.FRAGMENT_SPREAD ? fragments.get(entry.name.value) : entry.selectionSet;
      return countFields(inner, counted);
    });
    return counts.reduce((sum, count) => sum + count, 0);
  };

  for (const definition of definitions) {
    if ('selectionSet' in definition && depthOf(definition.selectionSet) > DEEPEST)
      return [new GraphQLError(`A query may be ${DEEPEST} levels deep at most`)];
    const isMutation = 'operation' in definition && definition.operation === OperationTypeNode.MUTATION;
    if (isMutation && countFields(definition.selectionSet) > MOST_CHANGES)
      return [new GraphQLError(`A request may make ${MOST_CHANGES} changes at most`)];
  }
  return [];
}
