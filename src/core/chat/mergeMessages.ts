import type { ChatAttachment, ChatMessage } from './chatTypes';

/** What somebody has done and the server hasn't confirmed yet. */
export type Task = { chatId: string; messageId: string } & (
  | {
      kind: 'send';
      text: string;
      attachments: readonly ChatAttachment[];
      thread: string | null;
      sentAt: string;
      /** Why the server won't take it. */
      refusal?: string | undefined;
    }
  | { kind: 'edit'; text: string }
  | { kind: 'remove' }
  | { kind: 'react'; reaction: string; isGiven: boolean }
);

export type Known = ReadonlyMap<string, ChatMessage>;

/** Answers and live messages come in any order and more than once: of each message the newest state stays. */
export function mergeMessages(known: Known, arrived: readonly ChatMessage[]): Known {
  const merged = new Map(known);
  for (const message of arrived) {
    const before = merged.get(message.id);
    if (!before || before.change <= message.change) merged.set(message.id, message);
  }
  return merged;
}

/** From here on count the messages to which the server hasn't given a number yet. */
export const UNNUMBERED = 2 ** 50;

function draftOf(task: Task & { kind: 'send' }, personId: string, place: number): ChatMessage {
  const { messageId, text, attachments, thread, sentAt, refusal } = task;
  return {
    id: messageId,
    number: UNNUMBERED + place,
    change: 0,
    personId,
    text,
    attachments,
    thread,
    sentAt,
    reactions: [],
    replies: 0,
    edited: false,
    deleted: false,
    state: refusal === undefined ? 'waiting' : 'refused',
    refusal,
  };
}

function changed(message: ChatMessage, task: Task, personId: string): ChatMessage {
  if (task.kind === 'edit') return { ...message, text: task.text, edited: true };
  if (task.kind === 'remove') return { ...message, text: '', attachments: [], reactions: [], deleted: true };
  if (task.kind === 'send') return message;
  const others = message.reactions.filter(
    (entry) => entry.kind !== task.reaction || entry.personId !== personId,
  );
  const reactions = task.isGiven ? [...others, { personId, kind: task.reaction }] : others;
  return { ...message, reactions };
}

/** Shows what the person has done as if it were done: unsent messages stand last, in the order of their sending. */
export function withTasks(known: Known, tasks: readonly Task[], personId: string): Known {
  const shown = new Map(known);
  for (const [index, task] of tasks.entries()) {
    const message = shown.get(task.messageId);
    if (message) shown.set(message.id, changed(message, task, personId));
    else if (task.kind === 'send') shown.set(task.messageId, draftOf(task, personId, index));
  }
  return shown;
}

/** One list from its loaded beginning on. What is older is known only here and there. */
export const listOf = (known: Known, thread: string | null, oldest: number): ChatMessage[] =>
  [...known.values()]
    .filter((message) => message.thread === thread && message.number >= oldest)
    .sort((a, b) => a.number - b.number);
