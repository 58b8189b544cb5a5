import type { Resolvers } from '../types.generated.ts';

const domains: Resolvers[] = [];

/** The resolvers of all domains in one record, by type and field. */
export const resolvers: Record<string, Record<string, unknown>> = {};
for (const domain of domains) {
  for (const [type, fields] of Object.entries(domain)) resolvers[type] = { ...resolvers[type], ...fields };
}
