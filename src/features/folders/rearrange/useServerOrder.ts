import { useReconnected } from '@/core/data/reconnection';
import { sendError } from '@/core/reporting/crashReporter';
import { emitEvent } from '@/core/state/eventBus';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';

type Rows = readonly { id: string }[];

interface ServerOrderOptions {
  listKey: string;
  /** As last read. */
  rows: Rows;
  read: () => Promise<Rows | null | undefined>;
}

/** A grid keeps the order that its user has made. This gives it the one that is saved. */
export function useServerOrder({ listKey, rows, read }: ServerOrderOptions) {
  const sayNotSaved = useNotSavedNotice();
  const show = (data: Rows) => emitEvent('forceUpdateDraggableFlatListPositions', { data, listKey });
  const takeServerOrder = async () => show((await read()) ?? []);
  useReconnected(() => takeServerOrder().catch(sendError));
  return {
    takeServerOrder,
    /** For a drop that couldn't be saved. */
    takeBack(error: unknown): void {
      sendError(error);
      sayNotSaved();
      takeServerOrder().catch(() => show(rows));
    },
  };
}
