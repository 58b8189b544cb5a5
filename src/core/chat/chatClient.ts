// The chats of one signed-in person. It knows neither screens nor React.
import { changes } from '@/core/data/changes';
import { Chat } from './Chat';
import { chatRequest } from './chatRequest';
import type { ChatRecord } from './chatTypes';
import { Outbox } from './outbox';

let personId: string | undefined;
let outbox: Outbox | undefined;
const chats = new Map<string, Chat>();
let attempt = 0;

/** Ready as soon as the server answers this person. */
export async function connect(id: string): Promise<void> {
  attempt += 1;
  const own = attempt;
  await chatRequest('GET', '');
  // Who has signed out meanwhile is forgotten already.
  if (own !== attempt || personId === id) return;
  disconnect();
  personId = id;
  outbox = new Outbox(id, ({ chatId }, message) => chats.get(chatId)?.settle(message));
  outbox.work();
}

/** Forgets the person with everything that was loaded, at once. */
export function disconnect(): void {
  attempt += 1;
  for (const chat of chats.values()) chat.drop();
  chats.clear();
  outbox?.close();
  outbox = undefined;
  personId = undefined;
}

/** The chats among these that the person is in. */
export async function query(ids: readonly string[]): Promise<Chat[]> {
  const asked = outbox;
  const records = await chatRequest<ChatRecord[]>('GET', `?ids=${ids.map(encodeURIComponent).join()}`);
  // Somebody else may have signed in meanwhile.
  if (!asked || asked !== outbox || !personId) return [];
  return records.map((record) => {
    const chat = chats.get(record.id) ?? new Chat(record, personId as string, asked);
    chats.set(record.id, chat);
    return chat;
  });
}

changes.subscribe(() => {
  outbox?.work();
  for (const chat of chats.values()) if (chat.isWatched) chat.catchUp();
});
