import type { Resolvers } from '../types.generated.ts';
import { ai } from './ai/resolvers.ts';
import { calendars } from './calendars/resolvers.ts';
import { events } from './events/resolvers.ts';
import { folders } from './folders/resolvers.ts';
import { inbox } from './inbox/resolvers.ts';
import { lists } from './lists/resolvers.ts';
import { notes } from './notes/resolvers.ts';
import { people } from './people/resolvers.ts';
import { photos } from './photos/resolvers.ts';
import { recipes } from './recipes/resolvers.ts';
import { searching } from './search/resolvers.ts';
import { tasks } from './tasks/resolvers.ts';
import { tools } from './tools/resolvers.ts';

const domains: Resolvers[] = [
  people,
  photos,
  calendars,
  inbox,
  folders,
  tools,
  lists,
  tasks,
  notes,
  events,
  recipes,
  searching,
  ai,
];

/** The resolvers of all domains in one record, by type and field. */
export const resolvers: Record<string, Record<string, unknown>> = {};
for (const domain of domains) {
  for (const [type, fields] of Object.entries(domain)) resolvers[type] = { ...resolvers[type], ...fields };
}
