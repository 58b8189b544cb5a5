// What is said in a folder. Messages stand in the order of their numbers, whatever the clocks of the apps say.
import { randomUUID } from 'node:crypto';
import { REACTIONS } from '../../src/core/chat/chatTypes.ts';
import { membershipOf, openUpload } from '../access.ts';
import type { Context } from '../context.ts';
import { HttpError } from '../http.ts';
import type { ChatAttachment, ChatMessage, Folder } from '../records.ts';

const LONGEST_TEXT = 10_000;
const MOST_ATTACHMENTS = 10;
const refuse = (message: string): never => {
  throw new HttpError(400, message);
};

export interface Draft {
  id?: unknown;
  text?: unknown;
  attachments?: unknown;
  thread?: unknown;
}

/** The folder whose chat this is, when the signed-in person may take part in it. */
export function openChat(context: Context, externalChatId: string): Folder {
  const [folder] = context.store.table('folders').where('externalChatId', externalChatId);
  if (!folder?.chatEnabled || !membershipOf(context, folder.id))
    throw new HttpError(404, "This chat isn't open to you.");
  return folder;
}

function nextNumber({ store }: Context, folderId: string): number {
  const number = (store.table('folders').get(folderId)?.chatNumber ?? 0) + 1;
  store.table('folders').update(folderId, { chatNumber: number });
  return number;
}

function change(context: Context, { id, folderId }: ChatMessage, fields: Partial<ChatMessage>): ChatMessage {
  context.changed({ what: 'message', folderId, messageId: id });
  return context.store.table('messages').update(id, { ...fields, change: nextNumber(context, folderId) });
}

function add(
  context: Context,
  folder: Folder,
  fields: Partial<ChatMessage> & Pick<ChatMessage, 'id' | 'text'>,
) {
  const number = nextNumber(context, folder.id);
  context.changed({ what: 'message', folderId: folder.id, messageId: fields.id });
  return context.store.table('messages').put({
    folderId: folder.id,
    personId: null,
    attachments: [],
    sentAt: context.now().toISOString(),
    number,
    change: number,
    threadId: null,
    reactions: [],
    edited: false,
    deleted: false,
    ...fields,
  });
}

/** Says in the chat itself what has happened to it. */
export function announceInChat(context: Context, folder: Folder, text: string): void {
  add(context, folder, { id: randomUUID(), text });
}

/** What was written last. What the chat itself has told stands only where nobody has written. */
export function lastMessageOf({ store }: Pick<Context, 'store'>, folderId: string): ChatMessage | undefined {
  const messages = store.table('messages').where('folderId', folderId);
  const isThere = ({ deleted }: ChatMessage) => !deleted;
  return messages.findLast((message) => message.personId && isThere(message)) ?? messages.findLast(isThere);
}

function readText(text: unknown): string {
  if (typeof text !== 'string' || text.length > LONGEST_TEXT) return refuse('This text is too long');
  return text.trim();
}

function readAttachments(context: Context, value: unknown): ChatAttachment[] {
  if (value === undefined) return [];
  if (!Array.isArray(value) || value.length > MOST_ATTACHMENTS) return refuse('These are too many files');
  return value.map((entry) => {
    const { key, name, size, kind, width, height } = (entry ?? {}) as Record<string, unknown>;
    const upload = typeof key === 'string' ? openUpload(context, key) : undefined;
    if (!upload?.stored) return refuse("The file hasn't been uploaded");
    return {
      key: upload.key,
      name: String(name ?? '').slice(0, 200),
      size: Number(size) || 0,
      kind: kind === 'image' || kind === 'video' ? kind : 'file',
      width: Number(width) || null,
      height: Number(height) || null,
    };
  });
}

export function sendMessage(context: Context, folder: Folder, draft: Draft): ChatMessage {
  const { store, viewer } = context;
  const messages = store.table('messages');
  const id = typeof draft.id === 'string' && /^[\w-]{16,64}$/.test(draft.id) ? draft.id : refuse('No id');
  const sent = messages.get(id);
  // The answer to the first try was lost.
  if (sent?.folderId === folder.id && sent.personId === viewer.id) return sent;
  if (sent) return refuse('This id is taken');

  const text = readText(draft.text);
  const attachments = readAttachments(context, draft.attachments);
  if (!text && attachments.length === 0) return refuse('There is nothing to send');
  const first = draft.thread ? messageIn(context, folder, String(draft.thread)) : undefined;
  if (first?.threadId) return refuse('A reply has no replies');
  const message = add(context, folder, {
    id,
    text,
    attachments,
    personId: viewer.id,
    threadId: first?.id ?? null,
  });
  // Whoever had read everything before has read this too.
  const membership = membershipOf(context, folder.id);
  if (membership?.readNumber === message.number - 1)
    store.table('memberships').update(membership.id, { readNumber: message.number });
  // The first message shows how many replies it has.
  if (first) change(context, first, {});
  return message;
}

export function messageIn({ store }: Context, folder: Folder, id: string): ChatMessage {
  const message = store.table('messages').get(id);
  if (message?.folderId !== folder.id) throw new HttpError(404, 'No such message');
  return message;
}

function ownMessage(context: Context, folder: Folder, id: string): ChatMessage {
  const message = messageIn(context, folder, id);
  if (message.personId !== context.viewer.id)
    throw new HttpError(403, 'This message belongs to somebody else');
  return message;
}

export function editMessage(context: Context, folder: Folder, id: string, value: unknown): ChatMessage {
  const message = ownMessage(context, folder, id);
  const text = readText(value);
  if (message.deleted) return refuse('This message is deleted');
  if (!text && message.attachments.length === 0) return refuse('There is nothing to send');
  return text === message.text ? message : change(context, message, { text, edited: true });
}

/** Leaves the place of the message, and nothing of what it said. */
export function deleteMessage(context: Context, folder: Folder, id: string): ChatMessage {
  const message = ownMessage(context, folder, id);
  if (message.deleted) return message;
  const deleted = change(context, message, { text: '', attachments: [], reactions: [], deleted: true });
  const first = context.store.table('messages').get(message.threadId);
  if (first) change(context, first, {});
  return deleted;
}

export function react(
  context: Context,
  folder: Folder,
  id: string,
  kind: string,
  isGiven: boolean,
): ChatMessage {
  const message = messageIn(context, folder, id);
  if (!Object.hasOwn(REACTIONS, kind) || message.deleted)
    return refuse("This message can't be reacted to so");
  const personId = context.viewer.id;
  const others = message.reactions.filter((entry) => entry.kind !== kind || entry.personId !== personId);
  if (isGiven === others.length < message.reactions.length) return message;
  return change(context, message, { reactions: isGiven ? [...others, { personId, kind }] : others });
}

export function readChat(context: Context, folder: Folder, value: unknown): void {
  const membership = membershipOf(context, folder.id);
  const number = Math.min(Number(value) || 0, folder.chatNumber);
  if (!membership || number <= membership.readNumber) return;
  context.store.table('memberships').update(membership.id, { readNumber: number });
  context.changed({ what: 'read', folderId: folder.id, personId: context.viewer.id, number });
}
