import { useEffect, useEffectEvent } from 'react';
import type { Outbox } from '@/core/data/outbox';
import { isStored, type Letter } from '@/core/data/unsent/letters';
import { useNotificationContext } from './NotificationContext';

type Reaction = readonly [label: string, react: () => void];

function useLastingNotice(title: string, description: string, first: Reaction, other?: Reaction): void {
  const { notify, clear } = useNotificationContext();
  const react = useEffectEvent(() => first[1]());
  const reactOtherwise = useEffectEvent(() => other?.[1]());
  const tell = useEffectEvent(() =>
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title,
      description,
      shouldPersist: true,
      isOngoing: true,
      reactionButtonLabel: first[0],
      reaction: () => react(),
      otherReactionButtonLabel: other?.[0],
      otherReaction: other && (() => reactOtherwise()),
    }),
  );
  const takeBack = useEffectEvent(clear);
  const hasOther = other !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what can be done belongs to the notice
  useEffect(() => {
    if (!description) return;
    const notice = tell();
    return () => takeBack(notice);
  }, [title, description, hasOther]);
}

/** For what waits to be sent in memory only. */
export const STORAGE_FULL = 'Your storage is full: please keep the app open until then.';

type Outcome = 'added' | 'saved' | 'sent';

/** Something that people should know of in an outbox. */
interface Unsent {
  /** What they know it by. */
  name: string;
  outcome: Outcome;
  problem: 'unsent' | 'stuck' | 'refused';
  refusal: string | undefined;
  isStored: boolean;
  send: () => void;
  takeBack: () => void;
}

export function unsentOf<Input>(
  box: Outbox<Input>,
  letters: readonly Letter<Input>[],
  nameOf: (input: Input, isRefused: boolean) => string,
  outcome: Outcome,
): Unsent[] {
  // Behind one that has failed, the others wait for their turn.
  const isHeldUp = letters.some(({ state, hasFailed }) => state === 'waiting' && hasFailed);
  return letters.flatMap((letter) => {
    const { id, input, state, refusal, isStuck } = letter;
    if (state === 'draft' || (state === 'waiting' && !isHeldUp)) return [];
    return {
      name: nameOf(input, state === 'refused'),
      outcome,
      problem: state === 'refused' ? state : isStuck ? 'stuck' : 'unsent',
      refusal,
      isStored: isStored(letter),
      send: () => void box.send(input, id),
      takeBack: () => void box.takeBack(id),
    };
  });
}

function outcomeOf(some: readonly Unsent[]): Outcome {
  const [outcome = 'saved', ...others] = new Set(some.map((unsent) => unsent.outcome));
  return others.length > 0 ? 'saved' : outcome;
}

const remove = (some: readonly Unsent[]): Reaction => [
  'Remove',
  () => some.forEach((unsent) => void unsent.takeBack()),
];

/**
 * Says, as long as it is so, what couldn't be sent yet, and what the server has refused and why. That the connection is
 * lost is said once, whatever waits for it.
 */
export function useUnsentNotice(all: readonly Unsent[]): void {
  const having = (wanted: Unsent['problem']) => all.filter(({ problem }) => problem === wanted);
  const stuck = having('stuck');
  // What is stuck is named alone: it can be removed.
  const failed = stuck.length > 0 ? stuck : having('unsent');
  const refused = having('refused');
  const names = [...new Set(failed.map(({ name }) => name))].join(', ');
  useLastingNotice(
    `Not ${outcomeOf(failed)} yet:`,
    failed.every((unsent) => unsent.isStored) ? names : `${names}\n${STORAGE_FULL}`,
    ['Try again', () => failed.forEach((unsent) => void unsent.send())],
    stuck.length > 0 ? remove(stuck) : undefined,
  );
  useLastingNotice(
    `Not ${outcomeOf(refused)}:`,
    refused.map(({ name, refusal }) => `${name}\n${refusal}`).join('\n'),
    remove(refused),
  );
}
