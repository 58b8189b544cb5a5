import { useRef, useState } from 'react';
import { wait } from '@/core/timing/wait';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { getListSettings } from '../listActions/listSettings';
import { useEditTaskStatus } from './useEditTaskStatus';

/** Long enough to see the tick before the row leaves. */
const LEAVING_MS = 500;

interface CheckOffOptions {
  item: ListItemRecord;
  listId: string;
  listType: ListTypeEnum;
}

/** What the status circle of a row shows and does. */
export function useCheckOff({ item, listId, listType }: CheckOffOptions) {
  const { notify } = useNotificationContext();
  const sayNotSaved = useNotSavedNotice();
  const editStatus = useEditTaskStatus(listType);
  /** Ahead of the server's answer. */
  const [ownStatus, setOwnStatus] = useState<TaskStatus>();
  const isBusy = useRef(false);

  const isOccurrence = item.type === 'in-memory-task';
  const instance = listType === 'TaskList' ? ([item.occurringOn, item.startDate] as const) : [];
  const wasPending = item.status === TaskStatus.pending;

  const edit = async (changed: ListItemRecord, evict: boolean) => {
    try {
      await editStatus(changed, listId, evict, ...instance);
    } catch (error) {
      sayNotSaved(error);
      return false;
    } finally {
      setOwnStatus(undefined);
    }
    return true;
  };

  const toggle = async () => {
    const isLeaving = !getListSettings(listId).showCheckedItems;
    if (isLeaving) {
      setOwnStatus(wasPending ? TaskStatus.complete : TaskStatus.pending);
      await wait(LEAVING_MS);
    }
    if (!(await edit(item, isOccurrence)) || !isLeaving || !wasPending) return;
    notify({
      icon: 'CheckCircleFilled',
      iconColor: 'white',
      textColor: 'white',
      title: 'Marked complete:',
      description: item.name ?? undefined,
      reactionButtonLabel: 'Undo',
      reaction: () => edit({ ...item, status: TaskStatus.complete }, false),
    });
  };

  return {
    status: ownStatus ?? item.status ?? TaskStatus.pending,
    handleCheckOff: async () => {
      if (isBusy.current) return;
      isBusy.current = true;
      await toggle();
      isBusy.current = false;
    },
  };
}
