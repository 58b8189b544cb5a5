import { makeVar } from '@apollo/client';
import { randomUUID } from 'expo-crypto';
import { PATIENCE_MS } from '@/core/data/changes';
import { isGone } from '@/core/data/errors';
import { outbox } from '@/core/data/outbox';
import type { Letter } from '@/core/data/unsent/letters';
import type { DoneToDo } from '@/core/reminders/withoutDone';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { wait } from '@/core/timing/wait';
import {
  EditTaskPartialDocument,
  type EditTaskPartialInput,
  type ListTypeEnum,
  TaskStatus,
  TaskTypeEnum,
} from '@/graphql/operations.generated';
import type { ListItemRecord } from '../listRecord';

/** An item that is to be ticked, or opened again. */
export interface Tick extends EditTaskPartialInput {
  /** As lists name it: of a series, each day has its own. */
  key: string;
  listId: string | null | undefined;
  listType: ListTypeEnum;
  /** Drops its row. */
  evict?: boolean | undefined;
}

/** What was made of rows from here, and the keys under which they go on, until an answer shows it in their list. */
export const outcomes = makeVar<Readonly<Record<string, { status: TaskStatus; key: string }>>>({});

export const keepOutcome = (key: string, status: TaskStatus, taskId: string | undefined) =>
  void outcomes({ ...outcomes(), [key]: { status, key: taskId ? `t-${taskId}` : key } });

/** Who waits for an answer, by the letter. */
const waiting = new Map<string, (isSaved: boolean) => void>();

function tell(id: string, isSaved: boolean): void {
  waiting.get(id)?.(isSaved);
  waiting.delete(id);
}

/** All ticks, from the tap on until the server has them. Those of an item arrive one after the other. */
export const ticks = outbox<Tick>('status', {
  laneOf: ({ key }) => key,
  finish: (tick) => tick,
  async send(tick, id) {
    try {
      await saveTick(tick, id);
      tell(id, true);
    } catch (error) {
      tell(id, false);
      // Of what somebody has deleted there is nothing left to tick.
      if (!isGone(error)) throw error;
    }
  },
});

async function saveTick(
  { key, listId, listType, evict, ...input }: Tick,
  idempotencyKey: string | undefined,
) {
  const status = input.taskPartialInput.status ?? TaskStatus.pending;
  const { data } = await reactiveApolloClient()!.mutate({
    mutation: EditTaskPartialDocument,
    variables: { input },
    context: { idempotencyKey, isCovered: true },
    update(cache) {
      const row = cache.identify({ __typename: 'ListItem', id: input.id, key });
      if (evict) {
        cache.evict({ id: row });
        cache.gc();
        return;
      }
      cache.modify({ id: row, fields: { status: () => status } });
      const change = status === TaskStatus.complete ? 1 : -1;
      cache.modify({
        id: cache.identify({ __typename: listType, id: listId }),
        fields: { completedCount: (count: number | null) => Math.max((count ?? 0) + change, 0) },
      });
    },
  });
  // One day of a series goes on as a to-do of its own.
  keepOutcome(key, status, data?.editTaskPartial?.task?.id);
}

export const otherStatus = (status: TaskStatus | null | undefined): TaskStatus =>
  status === TaskStatus.pending ? TaskStatus.complete : TaskStatus.pending;

/** The occurrences of a repeating to-do are edited as their schedule. */
export const taskTypeOf = ({ type }: Pick<ListItemRecord, 'type'>): TaskTypeEnum =>
  type === 'in-memory-task' ? TaskTypeEnum.TaskSchedule : TaskTypeEnum.Task;

export type StatusChange = [
  /** As it is shown: it gets the other status. */
  item: Pick<ListItemRecord, 'id' | 'key' | 'type' | 'status'>,
  listId: string,
  /** Drops the row. */
  evict?: boolean,
  /** Name one occurrence of a repeating to-do. */
  instanceOccurringOn?: string | null,
  instanceStartDate?: string | null,
];

export function toTick(listType: ListTypeEnum, change: StatusChange): Tick {
  const [item, listId, evict, instanceOccurringOn, instanceStartDate] = change;
  const taskPartialInput = { status: otherStatus(item.status), instanceOccurringOn, instanceStartDate };
  return {
    id: item.id,
    key: item.key,
    taskType: taskTypeOf(item),
    taskPartialInput,
    listId,
    listType,
    evict,
  };
}

interface FormerTick {
  listType: ListTypeEnum;
  change: StatusChange;
  idempotencyKey?: string;
}

/** Some may still wait in the form in which apps kept them until January 2027. */
outbox<FormerTick>('tick', {
  finish: (tick) => tick,
  send: async ({ listType, change, idempotencyKey }) => ticks.send(toTick(listType, change), idempotencyKey),
});

const wantedBy = ({ input }: Letter<Tick>) => input.taskPartialInput.status;

const lettersFor = (key: string) => ticks.all().filter(({ input }) => input.key === key);

/** What was asked for last and hasn't arrived yet. */
export const unsentTick = (key: string): Letter<Tick> | undefined =>
  lettersFor(key).findLast(({ state }) => state !== 'refused');

/**
 * Asks for a status, in place of whatever was asked for the item and isn't on its way yet. What is held can be taken back
 * before anybody hears of it. Tells whether it was saved, not when it found no connection or something else was asked.
 */
export async function askFor(tick: Tick, holdFor = 0): Promise<boolean> {
  const wanted = tick.taskPartialInput.status;
  const letters = lettersFor(tick.key);
  // The others wait behind it.
  const first = letters.find(({ state }) => state === 'waiting');
  for (const { id } of letters) {
    tell(id, false);
    if (id !== first?.id) ticks.takeBack(id);
  }
  const isTakenBack = letters.some((letter) => letter.state === 'draft' && wantedBy(letter) !== wanted);
  if (!first && isTakenBack) return false;
  const isOnItsWay = first && wantedBy(first) === wanted;
  const id = isOnItsWay ? first.id : randomUUID();
  if (!isOnItsWay) {
    ticks.keep(tick, id);
    setTimeout(() => {
      if (ticks.all().some((letter) => letter.id === id && letter.state === 'draft')) ticks.send(tick, id);
    }, holdFor);
  }
  return new Promise((resolve) => waiting.set(id, resolve));
}

const DOUBLE_TAP_MS = 300;
let lastTap = { key: '', at: Number.NEGATIVE_INFINITY };

/** A second tap so soon means the same as the first. */
export function isDoubleTap(key: string): boolean {
  const at = performance.now();
  if (lastTap.key === key && at - lastTap.at < DOUBLE_TAP_MS) return true;
  lastTap = { key, at };
  return false;
}

/** For what is done to all items of a list: it would overtake their ticks. Fails when one of them is late. */
export async function sendTicksFirst(listId: string): Promise<void> {
  const left = () => ticks.all().filter(({ state, input }) => state !== 'refused' && input.listId === listId);
  for (const { id, input, state, hasFailed } of left())
    if (state === 'draft' || hasFailed) ticks.send(input, id);
  const end = performance.now() + PATIENCE_MS;
  while (left().length > 0) {
    if (performance.now() > end || left().some(({ hasFailed }) => hasFailed))
      throw new Error('There is no connection for the ticks');
    await wait(50);
  }
}

/** Nobody needs to be reminded of what was ticked without a connection. */
export const useDoneToDos = (): DoneToDo[] =>
  ticks.useAll().flatMap(({ hasFailed, input: { id, taskPartialInput } }) => {
    const { status, instanceStartDate, instanceOccurringOn } = taskPartialInput;
    return hasFailed && status === TaskStatus.complete
      ? { id, day: instanceStartDate ?? instanceOccurringOn }
      : [];
  });
