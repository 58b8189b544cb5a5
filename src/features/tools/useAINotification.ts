import { useEffect, useEffectEvent, useRef } from 'react';
import { useNotificationContext } from '@/design/toasts/NotificationContext';

interface AINotificationOptions {
  title?: string;
  description?: string;
  generating: boolean;
}

/** Asks for patience while a tool is being filled. */
export function useAINotification({
  title = 'Hold tight...',
  description = 'while we figure this out.',
  generating,
}: AINotificationOptions): void {
  const { notify, clear } = useNotificationContext();
  const notice = useRef<string>(undefined);
  const update = useEffectEvent(() => {
    if (generating && !notice.current) {
      notice.current = notify({
        title,
        description,
        icon: 'SparklesSolid',
        backgroundColor: 'almondBright',
        shouldPersist: true,
      });
    } else if (!generating && notice.current) {
      clear(notice.current);
      notice.current = undefined;
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the change counts.
  useEffect(() => update(), [generating]);
}
