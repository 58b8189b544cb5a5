import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { isGone } from '@/core/data/errors';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { dropUnsentItem, reactiveUnsentItems, recallUnsentItems } from './unsentItems';
import { useAddListItem } from './useAddListItem';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/** Once for the whole app: says what isn't added yet, and adds it as soon as there is a connection. */
export function useSendUnsentItems(): void {
  const items = useReactiveVar(reactiveUnsentItems);
  const { notify, clear } = useNotificationContext();
  const sayNotAdded = useNotSavedNotice('Not added');
  const { handleQuickAddListItem } = useAddListItem();
  const isSending = useRef(false);

  const send = useEffectEvent(async (): Promise<void> => {
    if (isSending.current) return;
    isSending.current = true;
    for (const item of reactiveUnsentItems()) {
      try {
        await handleQuickAddListItem(item);
      } catch (error) {
        if (!isGone(error)) break;
        sayNotAdded(error);
      }
      dropUnsentItem(item);
    }
    isSending.current = false;
  });
  useEffect(() => recallUnsentItems(), []);

  const hasItems = items.length > 0;
  useEffect(() => {
    if (!hasItems) return;
    let pause = FIRST_PAUSE_MS;
    let timer = setTimeout(function tryAgain() {
      send();
      pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
      timer = setTimeout(tryAgain, pause);
    }, pause);
    return () => clearTimeout(timer);
  }, [hasItems]);

  const names = items.map(({ name }) => name).join(', ');
  const tell = useEffectEvent(() =>
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title: 'Not added yet:',
      description: names,
      shouldPersist: true,
      reactionButtonLabel: 'Try again',
      reaction: () => void send(),
    }),
  );
  const takeBack = useEffectEvent(clear);
  useEffect(() => {
    if (!names) return;
    const notice = tell();
    return () => takeBack(notice);
  }, [names]);
}
