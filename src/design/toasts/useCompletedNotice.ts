import { useNotificationContext } from './NotificationContext';

/** Says that a to-do is done, and offers to take that back where it can be. */
export function useCompletedNotice() {
  const { notify } = useNotificationContext();
  return ({ name }: { name?: string | null | undefined }, undo?: () => void): void => {
    notify({
      icon: 'CheckCircleFilled',
      iconColor: 'white',
      textColor: 'white',
      title: 'Marked complete:',
      description: name ?? undefined,
      ...(undo && { reactionButtonLabel: 'Undo', reaction: undo }),
    });
  };
}
