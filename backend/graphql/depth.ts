import { type DocumentNode, GraphQLError, Kind, type SelectionSetNode } from 'graphql';

/** The app's own documents are 7 deep. People and folders name each other: each level more multiplies the work. */
const DEEPEST = 12;

/** For a document that is valid otherwise: its fragments don't name themselves. */
export function tooDeep({ definitions }: DocumentNode): GraphQLError[] {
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
  const isTooDeep = definitions.some(
    (definition) => 'selectionSet' in definition && depthOf(definition.selectionSet) > DEEPEST,
  );
  return isTooDeep ? [new GraphQLError(`A query may be ${DEEPEST} levels deep at most`)] : [];
}
