import { useEffect, useEffectEvent } from 'react';
import type { Letter, Outbox } from '@/core/data/outbox';
import { useNotificationContext } from './NotificationContext';

function useLastingNotice(title: string, description: string, button: string, onPress: () => void): void {
  const { notify, clear } = useNotificationContext();
  const press = useEffectEvent(onPress);
  const tell = useEffectEvent(() =>
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title,
      description,
      shouldPersist: true,
      reactionButtonLabel: button,
      reaction: () => press(),
    }),
  );
  const takeBack = useEffectEvent(clear);
  useEffect(() => {
    if (!description) return;
    const notice = tell();
    return () => takeBack(notice);
  }, [description]);
}

/** Says, as long as it is so, what couldn't be sent yet, and what the server has refused and why. */
export function useUnsentNotice<Input>(
  box: Outbox<Input>,
  letters: readonly Letter<Input>[],
  nameOf: (input: Input) => string,
  outcome: 'added' | 'saved' | 'sent',
): void {
  const waiting = letters.filter(({ state }) => state === 'waiting');
  // Behind one that has failed, the others wait for their turn.
  const failed = waiting.some(({ hasFailed }) => hasFailed) ? waiting : [];
  const refused = letters.filter(({ state }) => state === 'refused');
  useLastingNotice(
    `Not ${outcome} yet:`,
    [...new Set(failed.map(({ input }) => nameOf(input)))].join(', '),
    'Try again',
    () => failed.forEach(({ input, id }) => void box.send(input, id)),
  );
  useLastingNotice(
    `Not ${outcome}:`,
    refused.map(({ input, refusal }) => `${nameOf(input)}\n${refusal}`).join('\n'),
    'Remove',
    () => refused.forEach(({ id }) => void box.takeBack(id)),
  );
}
