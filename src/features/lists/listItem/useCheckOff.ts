import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { askFor, isDoubleTap, toTick } from '@/features/tools/ticks/ticks';
import { useTickedStatus } from '@/features/tools/ticks/useTickedStatus';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { useListSettings } from '../listActions/listSettings';
import { standStill, standWhileOffered } from './standstill';

/** Long enough to see the tick, and to take it back, before the row leaves. */
const LEAVING_MS = 500;

interface CheckOffOptions {
  item: ListItemRecord;
  listId: string;
  listType: ListTypeEnum;
  /** The To-dos tab shows one status only. */
  isTodosTab: boolean;
}

/** What the status circle of a row shows and does. */
export function useCheckOff({ item, listId, listType, isTodosTab }: CheckOffOptions) {
  const sayCompleted = useCompletedNotice();
  const { showCheckedItems } = useListSettings(listId);
  const isLeaving = isTodosTab || !showCheckedItems;
  const status = useTickedStatus(item, isLeaving);
  const { occurringOn, startDate } = listType === 'TaskList' ? item : {};

  const flip = (from: TaskStatus, evict: boolean, holdFor?: number) => {
    standStill();
    return askFor(
      toTick(listType, [{ ...item, status: from }, listId, evict, occurringOn, startDate]),
      holdFor,
    );
  };
  return {
    status,
    async handleCheckOff() {
      if (isDoubleTap(item.key)) return;
      const isOpen = status === TaskStatus.pending;
      const evict = isOpen && (isLeaving || item.type === 'in-memory-task');
      const isSaved = await flip(status, evict, isLeaving ? LEAVING_MS : 0);
      if (!isSaved || !isLeaving || !isOpen) return;
      standWhileOffered();
      sayCompleted(item, () => void flip(TaskStatus.complete, false));
    },
  };
}
