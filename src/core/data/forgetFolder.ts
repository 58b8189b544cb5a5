import type { ApolloCache } from '@apollo/client';

type Stored = Record<string, { discussion?: { __ref?: string } | null } | undefined>;

/** Whoever is out of a folder finds it nowhere on the device either, with all that lay in it. */
export function forgetFolder(cache: ApolloCache, id: string): void {
  const folder = cache.identify({ __typename: 'Discussion', id });
  const records = Object.entries(cache.extract() as Stored);
  const inside = records.filter(([, record]) => record?.discussion?.__ref === folder);
  cache.batch({
    update() {
      for (const key of [folder, ...inside.map(([name]) => name)]) if (key) cache.evict({ id: key });
      cache.gc();
    },
  });
}
