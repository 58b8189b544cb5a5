import { isSameDay } from 'date-fns';
import type { ChatMessage, ChatPerson } from '@/core/chat/chatTypes';

export interface MessageRow {
  message: ChatMessage;
  /** The first of its day shows the date above. */
  startsDay: boolean;
  /** The first of several in a row by one person shows who it is. */
  startsGroup: boolean;
}

const PAUSE_MS = 10 * 60 * 1000;

export const messageRows = (messages: readonly ChatMessage[]): MessageRow[] =>
  messages.map((message, index) => {
    const before = messages[index - 1];
    const startsDay = !before || !isSameDay(before.sentAt, message.sentAt);
    const pause = before ? Date.parse(message.sentAt) - Date.parse(before.sentAt) : 0;
    const startsGroup = startsDay || before?.personId !== message.personId || pause > PAUSE_MS;
    return { message, startsDay, startsGroup };
  });

/** Of each person the newest own message that they have read: everything above is read too, since they joined. */
export function readersByMessage(
  messages: readonly ChatMessage[],
  read: Record<string, number>,
  people: ReadonlyMap<string, ChatPerson>,
  ownId: string,
): Map<string, string[]> {
  const readers = new Map<string, string[]>();
  for (const [personId, number] of Object.entries(read)) {
    const joinedAt = people.get(personId)?.joinedAt;
    if (personId === ownId || !joinedAt) continue;
    const last = messages.findLast(
      (message) => message.personId === ownId && !message.state && message.number <= number,
    );
    if (last && last.sentAt >= joinedAt) readers.set(last.id, [...(readers.get(last.id) ?? []), personId]);
  }
  return readers;
}
