import type { ListQuery } from '@/graphql/operations.generated';

type FieldOf<Union> = Union extends unknown ? keyof Union : never;
type ValueOf<Union, Field extends PropertyKey> = Union extends { [F in Field]?: infer Value } ? Value : never;
/** One type for records that share only some fields: the others may be missing. */
type AnyOf<Union> = { [Field in FieldOf<Union>]?: ValueOf<Union, Field> | undefined };

type List = NonNullable<ListQuery['list']>;
type Connection = NonNullable<ValueOf<List, 'items'>>;
type Node = NonNullable<ValueOf<Connection, 'nodes'>>[number];

/** The item of a list of any kind. */
export type ListItemRecord = AnyOf<Node> & { id: string; key: string };

/** A list of any kind. */
export type ListRecord = Omit<AnyOf<List>, 'id' | 'items'> & {
  id: string;
  __typename?: string;
  items?: {
    nodes: ListItemRecord[] | null;
    pageInfo?: { hasNextPage: boolean; endCursor: string | null };
  } | null;
};
