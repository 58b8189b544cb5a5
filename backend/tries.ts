// Apps send again what got no answer. What has arrived before says nothing new then, apart from what its person has
// corrected since: all else is by now as others may have left it.
import type { Context } from './context.ts';
import { linesOf } from './sharedLists.ts';
import { markOf } from './storage/marks.ts';

interface Keyed {
  idempotencyKey?: string | null | undefined;
}

interface Steps<Input, Found> {
  make: (context: Context, input: Input) => Found | undefined;
  /** Nothing when it is gone, or no longer open to the viewer. */
  find: (context: Context, id: string) => Found | undefined;
  /** Takes in what differs from the last try that arrived, which may have had other fields. */
  change: (
    context: Context,
    found: Found,
    input: Partial<Input>,
    wasAsked: (field: string) => boolean,
  ) => unknown;
  /** Texts that count line by line. */
  written?: readonly string[];
}

const idOf = ({ viewer }: Context, key: string) => markOf([viewer.id, key]);

/** Whether nothing has arrived with this key before. */
export const isNew = (context: Context, { idempotencyKey: key }: Keyed): boolean =>
  !key || !context.store.table('tries').get(idOf(context, key));

/**
 * Does what a request asks for once, however often it arrives with its key. Answers nothing when what it made is gone:
 * what somebody has deleted doesn't come back.
 */
export function once<Input extends Keyed, Found extends { id: string }>(
  context: Context,
  input: Input,
  { make, find, change, written = [] }: Steps<Input, Found>,
): Found | undefined {
  const { idempotencyKey: key, ...asked } = input;
  if (!key) return make(context, input);
  const tries = context.store.table('tries');
  const id = idOf(context, key);
  const last = tries.get(id);
  const fields = Object.entries(asked).filter(([, value]) => value !== undefined);
  const marks = Object.fromEntries(fields.map(([name, value]) => [name, markOf(value)]));
  const lists = Object.fromEntries(
    fields.flatMap(([name, value]) => {
      if (Array.isArray(value)) return [[name, value]];
      return written.includes(name) ? [[name, linesOf(value)]] : [];
    }),
  );
  const made = last ? undefined : make(context, input);
  const recordId = last ? last.recordId : (made?.id ?? null);
  tries.put({ id, recordId, asked: marks, lists, arrivedAt: context.now().toISOString() });
  const found = last && recordId !== null ? find(context, recordId) : made;
  const corrected = last ? fields.filter(([name]) => marks[name] !== last.asked[name]) : [];
  if (!last || !found || corrected.length === 0) return found;
  const since = { ...context, knownBefore: { ...context.knownBefore, ...last.lists } };
  change(since, found, Object.fromEntries(corrected) as Partial<Input>, (name) => name in last.asked);
  return find(context, found.id);
}

/** Changes once what is there already. Its key comes beside the input. */
export const changeOnce = <Input extends object, Found extends { id: string }>(
  context: Context,
  input: Input,
  find: Steps<Input, Found>['find'],
  edit: (context: Context, input: Partial<Input>) => Found,
): Found | undefined =>
  once<Input & Keyed, Found>(
    context,
    { ...input, idempotencyKey: context.retryKey },
    { make: edit, find, change: (since, _, corrected) => edit(since, corrected) },
  );
