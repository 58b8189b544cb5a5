import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import { isRefusal } from '@/core/data/errors';
import { wait } from '@/core/timing/wait';
import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { getListSettings } from '../listActions/listSettings';
import { keepPlaces, untilPlacesChange } from './ticking';
import { forgetTick, hasUnsentTicks, keepTick, sendTick, useUnsentStatus } from './unsentTicks';
import { editTaskStatus, type StatusChange } from './useEditTaskStatus';

/** Long enough to see the tick before the row leaves. */
const LEAVING_MS = 500;

/** A bad line leaves a request without an answer far longer than somebody in a shop looks at a row. */
const PATIENCE_MS = 2500;

async function givePatience(): Promise<never> {
  await wait(PATIENCE_MS);
  throw new Error('There is no answer yet');
}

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
  const sayNotSaved = useNotSavedNotice();
  /** Ahead of the server's answer, and of the list's. */
  const [own, setOwn] = useState<{ status: TaskStatus }>();
  const isBusy = useRef(false);
  const latestKey = useRef<string>(undefined);

  const unsent = useUnsentStatus(item);
  const status = own?.status ?? unsent ?? item.status ?? TaskStatus.pending;
  const isOccurrence = item.type === 'in-memory-task';
  const wasPending = status === TaskStatus.pending;

  /** Sends it after the pause that is given. False when it was refused, or when a later one counts by now. */
  const edit = async (changed: ListItemRecord, evict: boolean, pause = 0) => {
    const change: StatusChange = [changed, listId, evict];
    if (listType === 'TaskList') change.push(item.occurringOn, item.startDate);
    const tick = { listType, change, idempotencyKey: randomUUID() };
    latestKey.current = tick.idempotencyKey;
    const isLatest = () => latestKey.current === tick.idempotencyKey;
    const settle = async () => {
      await wait(pause);
      // What shows already can be taken back, however long the answer takes.
      if (pause) isBusy.current = false;
    };
    // It would overtake those that wait.
    if (hasUnsentTicks()) {
      sendTick(tick);
      await settle();
      return isLatest();
    }
    keepTick(tick);
    await settle();
    try {
      const answer = editTaskStatus(listType, change, tick.idempotencyKey);
      await Promise.race([answer, givePatience()]);
      if (isLatest()) forgetTick(item);
    } catch (error) {
      if (!isLatest()) return false;
      if (isRefusal(error)) {
        forgetTick(item);
        setOwn(undefined);
        sayNotSaved(error);
        return false;
      }
      sendTick(tick);
    }
    return isLatest();
  };

  const followList = (saved: typeof own) =>
    untilPlacesChange().then(() => setOwn((shown) => (shown === saved ? undefined : shown)));

  const toggle = async () => {
    const isLeaving = isTodosTab || !getListSettings(listId).showCheckedItems;
    const next = { status: wasPending ? TaskStatus.complete : TaskStatus.pending };
    if (isLeaving) {
      keepPlaces();
      setOwn(next);
    }
    if (!(await edit({ ...item, status }, isOccurrence, isLeaving ? LEAVING_MS : 0)) || !isLeaving) return;
    followList(next);
    if (!wasPending) return;
    sayCompleted(item, async () => {
      const back = { status: TaskStatus.pending };
      setOwn(back);
      if (await edit({ ...item, status: TaskStatus.complete }, false)) followList(back);
    });
  };

  return {
    status,
    handleCheckOff: async () => {
      if (isBusy.current) return;
      isBusy.current = true;
      await toggle();
      isBusy.current = false;
    },
  };
}
