// The chats of one signed-in person. It knows neither screens nor React.
import { changes } from '@/core/data/changes';
import { Chat } from './Chat';
import { chatRequest } from './chatRequest';
import { chatAnswers, chatTasks } from './chatTasks';
import type { ChatRecord } from './chatTypes';

let personId: string | undefined;
const chats = new Map<string, Chat>();
let attempt = 0;

const ask = (ids: readonly string[]) =>
  chatRequest<ChatRecord[]>('GET', `?ids=${ids.map(encodeURIComponent).join()}`);

const toChats = (records: readonly ChatRecord[], asker: string): Chat[] =>
  records.map((record) => {
    const chat = chats.get(record.id) ?? new Chat(record, asker);
    chats.set(record.id, chat);
    return chat;
  });

/** Ready as soon as the server answers this person, with the chats that they are waiting for. */
export async function connect(id: string, wanted: readonly string[]): Promise<Chat[]> {
  attempt += 1;
  const own = attempt;
  const records = await ask(wanted);
  // Who has signed out meanwhile is forgotten already.
  if (own !== attempt) return [];
  if (personId !== id) disconnect();
  personId = id;
  return toChats(records, id);
}

/** Forgets the person with everything that was loaded, at once. */
export function disconnect(): void {
  attempt += 1;
  for (const chat of chats.values()) chat.drop();
  chats.clear();
  personId = undefined;
}

/** The chats among these that the person is in. */
export async function query(ids: readonly string[]): Promise<Chat[]> {
  const asker = personId;
  const records = await ask(ids);
  // Somebody else may have signed in meanwhile.
  if (!asker || asker !== personId) return [];
  return toChats(records, asker);
}

changes.subscribe((told) => {
  // What happens in a known folder, its chat hears by itself.
  if (told.every(({ discussionId }) => discussionId)) return;
  for (const chat of chats.values()) if (chat.isWatched) chat.catchUp();
});
chatAnswers.subscribe(({ chatId, message }) => chats.get(chatId)?.settle(message));
chatTasks.subscribe(() => {
  for (const chat of chats.values()) chat.settle();
});
