import { useEffect, useEffectEvent } from 'react';
import type { Outbox } from '@/core/data/outbox';
import type { Letter } from '@/core/data/unsent/letters';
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
  }, [description, hasOther]);
}

/** Says, as long as it is so, what couldn't be sent yet, and what the server has refused and why. */
export function useUnsentNotice<Input>(
  box: Outbox<Input>,
  letters: readonly Letter<Input>[],
  nameOf: (input: Input) => string,
  outcome: 'added' | 'saved' | 'sent',
): void {
  const waiting = letters.filter(({ state }) => state === 'waiting');
  const stuck = waiting.filter(({ isStuck }) => isStuck);
  // Behind one that has failed, the others wait for their turn. What is stuck is named alone: it can be removed.
  const unsent = waiting.some(({ hasFailed }) => hasFailed) ? waiting : [];
  const failed = stuck.length > 0 ? stuck : unsent;
  const refused = letters.filter(({ state }) => state === 'refused');
  const remove = (some: readonly Letter<Input>[]): Reaction => [
    'Remove',
    () => some.forEach(({ id }) => void box.takeBack(id)),
  ];
  useLastingNotice(
    `Not ${outcome} yet:`,
    [...new Set(failed.map(({ input }) => nameOf(input)))].join(', '),
    ['Try again', () => failed.forEach(({ input, id }) => void box.send(input, id))],
    stuck.length > 0 ? remove(stuck) : undefined,
  );
  useLastingNotice(
    `Not ${outcome}:`,
    refused.map(({ input, refusal }) => `${nameOf(input)}\n${refusal}`).join('\n'),
    remove(refused),
  );
}
