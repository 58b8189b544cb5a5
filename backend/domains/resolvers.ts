import type { Resolvers, ResolversParentTypes } from '../types.generated.ts';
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

const domains = [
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

type Answers<Domain, Type> = Domain extends unknown
  ? Type extends keyof Domain
    ? keyof Domain[Type]
    : never
  : never;

/** The fields of a type that neither its record nor a resolver has. */
type Missing<Type extends keyof Resolvers> = ResolversParentTypes[Type] extends object
  ? Exclude<
      keyof NonNullable<Resolvers[Type]> & string,
      keyof ResolversParentTypes[Type] | Answers<(typeof domains)[number], Type> | `__${string}`
    >
  : never;

/** Only other servers answer them. */
type LeftEmpty =
  | `${string}.highlights`
  | 'Activity.button'
  | 'AuthenticatedUser.chatToken'
  | 'AuthenticatedUser.searchToken'
  | 'ExternalCalendar.description'
  | 'GoogleAccount.grantedScopes'
  | 'GoogleAccount.uid';

type Forgotten = Exclude<
  { [Type in keyof Resolvers]-?: `${Type}.${Missing<Type>}` }[keyof Resolvers],
  LeftEmpty
>;

/**
 * The resolvers of all domains in one record, by type and field. What was forgotten would be empty without a word: the
 * compiler names it here.
 */
export const resolvers: Record<string, Record<string, unknown>> = {} satisfies Record<Forgotten, unknown>;
for (const domain of domains) {
  for (const [type, fields] of Object.entries(domain)) resolvers[type] = { ...resolvers[type], ...fields };
}
