import { changedFields } from '@/core/data/changedFields';
import { isRefusal } from '@/core/data/errors';
import { mergeLists } from '@/core/data/mergeLists';
import { saveInFront } from '@/core/data/saveInFront';
import { createRetryKeys } from '@/core/data/useRetryKeys';
import { sendError } from '@/core/reporting/crashReporter';
import { ignoreNextTapHere } from '@/platform/pointer/ignoreStrayClicks';

export type Merge<Value> = (before: Value, mine: Value, theirs: Value) => Value;

export interface MemoryOptions<Values extends object> {
  /** What the server has; nothing of what is still to be made. */
  values: Values | undefined;
  /** What would be stored of the values: all that counts when they are compared. */
  toInput?: ((values: Values) => object) | undefined;
  /** For fields in which more than one thing can be changed. */
  merges?: Record<string, (...states: never[]) => unknown> | undefined;
  /** The form stays as it was opened, and the server puts its changes beside those of others. */
  isKept?: boolean | undefined;
}

/** The form as people see it. */
interface Screen<Values extends object> {
  getValues: () => Values;
  show: (values: Values) => void;
  /** What differs from these counts as changed, and so does a field that isn't among them. */
  compareWith: (defaults: Partial<Values>) => void;
  setSaving: (isSaving: boolean) => void;
}

interface Outcome<Answer> {
  /** Says why it wasn't saved, and gives what takes that back. */
  tell: (error: unknown) => () => void;
  /** Runs once all is saved, unless something was changed since; without an answer if others have told of it. */
  close: (answer?: Answer) => void;
}

/** What somebody has handed over by pressing "Save". */
export interface Press<Values extends object> {
  values: Values;
  /** What the server was last heard to have then. */
  before: Values;
  /** Sends of an input what differs from anything that the server may have of it. */
  send: <Input extends object, Answer>(
    what: string,
    toInput: (values: Values) => Input,
    ask: (
      changes: Partial<Input> & { idempotencyKey: string },
      /** Tells the server what the lists of the input held before, and how its person sees the rest. */
      context: { before: Input; input: Input },
    ) => Promise<Answer>,
  ) => Promise<Answer>;
  /** Runs what saves the values, and fails when they aren't saved. */
  save: <Answer>(action: () => Promise<Answer>, outcome: Outcome<Answer>) => Promise<void>;
}

/** The same for what is stored alike: nothing is an empty text, and spaces at its ends don't count. */
const textOf = (value: unknown) =>
  JSON.stringify(value, (_, part) =>
    typeof part === 'string' ? part.trim() || undefined : (part ?? undefined),
  );

/**
 * All that a form knows of the server: what this was last heard to have, then each thing sent that has no answer. What is
 * typed stays in the form, and is measured against all of them.
 */
export function createFormMemory<Values extends object>(
  screen: Screen<Values>,
  { values: first, toInput = (values) => values, merges = {}, isKept = false }: MemoryOptions<Values>,
) {
  let known = first;
  /** The same, unless the form keeps what it was opened with. */
  let heard = first;
  let sent: { values: Values }[] = [];
  let once = createRetryKeys();
  let isSaving = false;
  /** Of the last save. Without an answer to it others may still tell that it has arrived: then the form closes. */
  let failure: { takeBack: () => void; close?: (() => void) | undefined } | undefined;

  const states = () => [known, ...sent.map(({ values }) => values)];
  const isSame = (one: Values, other: Values) => textOf(toInput(one)) === textOf(toInput(other));

  /** What was changed since `before`, with the rest as others have left it. */
  function carry(before: Values | undefined, mine: Values, theirs: Values | undefined): Values {
    if (!before || !theirs) return mine;
    const fields = Object.entries(mine).map(([name, value]) => {
      const [old, now] = [before, theirs].map((state) => state[name as keyof Values]);
      if (textOf(now) === textOf(old)) return [name, value];
      if (textOf(value) === textOf(old)) return [name, now];
      const merge = merges[name] ?? ([old, value, now].every(Array.isArray) && mergeLists);
      return [name, merge ? (merge as Merge<unknown>)(old, value, now) : value];
    });
    return Object.fromEntries(fields);
  }

  const hasArrived = () =>
    sent.every(({ values }) => heard && known && isSame(carry(known, values, heard), heard));

  /** A field on which the states don't agree has nothing to come back to. */
  function measure(): void {
    const [typed, base] = [screen.getValues(), known];
    const isSameIn = (name: keyof Values, one: Values, other: Values) =>
      textOf(one[name]) === textOf(other[name]) ||
      isSame({ ...typed, [name]: one[name] }, { ...typed, [name]: other[name] });
    const defaults: Partial<Values> = {};
    const names = base ? (Object.keys(typed) as (keyof Values)[]) : [];
    for (const name of names)
      if (base && sent.every(({ values }) => isSameIn(name, values, base)))
        defaults[name] = isSameIn(name, typed, base) ? typed[name] : base[name];
    screen.compareWith(defaults);
  }

  function forgetFailure(): void {
    failure?.takeBack();
    failure = undefined;
  }

  /** The server has all that was sent. */
  function settle(close: () => void): void {
    known = states().at(-1);
    heard = known;
    sent = [];
    once = createRetryKeys();
    forgetFailure();
    measure();
    if (!known || !isSame(screen.getValues(), known)) return;
    ignoreNextTapHere();
    close();
  }

  /** News goes first; each state is carried over the one before it, and has arrived if it differs in nothing then. */
  function follow(news: Values): void {
    let [before, now] = [known, news];
    known = news;
    sent = sent.filter((state) => {
      const carried = carry(before, state.values, now);
      const isNew = !isSame(carried, now);
      [before, now, state.values] = [state.values, carried, carried];
      return isNew;
    });
    screen.show(carry(before, screen.getValues(), now));
    measure();
  }

  return {
    /** What others have changed joins what was changed here. */
    hear(news: Values): void {
      heard = news;
      if (!isKept) follow(news);
      if (failure?.close && hasArrived()) settle(failure.close);
    },

    press(values: Values): Press<Values> {
      const then = states();
      return {
        values,
        before: then[0] ?? values,
        send(what, inputOf, ask) {
          const input = inputOf(values);
          const inputs = then.map((state) => inputOf(state as Values));
          const before = inputs[0] as typeof input;
          return once(what, (idempotencyKey) =>
            ask({ ...changedFields(input, ...inputs), idempotencyKey }, { before, input }),
          );
        },

        async save(action, { tell, close }) {
          if (isSaving) return;
          const setSaving = (next: boolean) => {
            isSaving = next;
            screen.setSaving(next);
          };
          const own = { values: carry(then.at(-1), values, states().at(-1)) };
          sent.push(own);
          forgetFailure();
          setSaving(true);
          measure();
          let answer: Awaited<ReturnType<typeof action>> | undefined;
          try {
            answer = await saveInFront(action);
          } catch (error) {
            sendError(error);
            const isRefused = isRefusal(error);
            if (isRefused) sent = sent.filter((state) => state !== own);
            if (isRefused || !hasArrived()) {
              failure = { takeBack: tell(error), close: isRefused ? undefined : () => close() };
              setSaving(false);
              measure();
              return;
            }
          }
          setSaving(false);
          settle(() => close(answer));
        },
      };
    },
  };
}
