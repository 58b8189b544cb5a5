import { useState } from 'react';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import type { NotificationApi } from '@/design/toasts/NotificationList';
import type { NewListItem } from './useAddListItem';

/** Keeps what couldn't be added, says so and offers to try again. */
export function useUnsentItems() {
  const toasts = useNotificationContext();
  const [keeper] = useState(() => createKeeper(toasts));
  return keeper;
}

function createKeeper({ notify, clear }: NotificationApi) {
  let items: readonly NewListItem[] = [];
  let notice: string | undefined;
  return {
    keep(item: NewListItem, send: (item: NewListItem) => unknown): void {
      items = [...items, item];
      if (notice) clear(notice);
      notice = notify({
        icon: 'Exclamation',
        iconColor: 'white',
        textColor: 'white',
        title: 'Not added yet:',
        description: items.map(({ name }) => name).join(', '),
        shouldPersist: true,
        reactionButtonLabel: 'Try again',
        reaction() {
          const unsent = items;
          items = [];
          notice = undefined;
          for (const one of unsent) send(one);
        },
      });
    },
  };
}
