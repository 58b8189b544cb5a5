import type { Resolvers } from '../../types.generated.ts';
import { search } from './search.ts';

export const searching = {
  Query: { search: (_, { term }, context) => search(context, term) },
} satisfies Resolvers;
