import { useSyncExternalStore } from 'react';
import { isGone } from '@/core/data/errors';
import { outbox } from '@/core/data/outbox';
import type { DoneToDo } from '@/core/reminders/withoutDone';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { editTaskStatus, otherStatus, type StatusChange } from './useEditTaskStatus';

interface Tick {
  listType: ListTypeEnum;
  change: StatusChange;
  idempotencyKey?: string;
}

/** Ticks that found no connection, as they do in shops: their rows show them, and they are sent once there is one. */
export const unsentTicks = outbox<Tick>('tick', {
  laneOf: ({ change: [, listId] }) => listId,
  send: ({ listType, change, idempotencyKey }) =>
    editTaskStatus(listType, change, idempotencyKey).catch((error) => {
      if (!isGone(error)) throw error;
    }),
  finish: (tick) => tick,
});

type Row = Pick<ListItemRecord, 'id' | 'key'>;

const idOf = ({ id, key }: Row) => `${id} ${key}`;

function toLetter({ change, ...tick }: Tick): [input: Tick, id: string] {
  const [{ id, key, type, status }, ...rest] = change;
  return [{ ...tick, change: [{ id, key, type, status }, ...rest] }, idOf({ id, key })];
}

export const sendTick = (tick: Tick) => void unsentTicks.send(...toLetter(tick));

/** Until it is sent or taken back, it is sent when its page is closed. */
export const keepTick = (tick: Tick) => void unsentTicks.keep(...toLetter(tick));
export const forgetTick = (row: Row) => unsentTicks.takeBack(idOf(row));

const waiting = () => unsentTicks.all().filter(({ state }) => state === 'waiting');

export const hasUnsentTicks = () => waiting().length > 0;

/** With a tick that is on its way. */
export function latestStatus(item: Pick<ListItemRecord, 'id' | 'key' | 'status'>) {
  const tick = unsentTicks.all().find(({ id, state }) => id === idOf(item) && state !== 'refused');
  return tick ? otherStatus(tick.input.change[0].status) : item.status;
}

/** For what is done to all items of a list: it would overtake ticks without an answer. Fails while they can't be sent. */
export async function sendTicksFirst(listId: string): Promise<void> {
  const left = () =>
    unsentTicks.all().filter(({ state, input }) => state !== 'refused' && input.change[1] === listId);
  for (const { input, id } of left()) unsentTicks.send(input, id);
  while (left().length > 0) {
    await new Promise<void>((resolve) => {
      const stop = unsentTicks.subscribe(() => {
        stop();
        resolve();
      });
    });
    if (left().some(({ hasFailed }) => hasFailed)) throw new Error('There is no connection for the ticks');
  }
}

/** What somebody has made of an item and the server doesn't know yet. */
export const useUnsentStatus = (row: Row): TaskStatus | undefined =>
  useSyncExternalStore(unsentTicks.subscribe, () => {
    const tick = waiting().find(({ id }) => id === idOf(row));
    return tick && otherStatus(tick.input.change[0].status);
  });

/** Of these nobody needs to be reminded. */
export const useDoneToDos = (): DoneToDo[] =>
  unsentTicks.useAll().flatMap(({ state, input: { listType, change } }) => {
    const [{ id, status }, , , occurringOn, startDate] = change;
    const isDone = listType === ListTypeEnum.TaskList && otherStatus(status) === TaskStatus.complete;
    return isDone && state === 'waiting' ? { id, day: startDate ?? occurringOn } : [];
  });
