export const REACTIONS = { heart: '❤️', thumbsUp: '👍', laugh: '😂', wow: '😮', sad: '😢' } as const;
export type ReactionKind = keyof typeof REACTIONS;

export interface ChatPerson {
  id: string;
  firstName: string | null;
  lastName: string | null;
  avatarUrl: string | null;
  /** Of members only. */
  joinedAt?: string | undefined;
}

export interface ChatAttachment {
  /** Where the file lies in the storage. Addresses expire. */
  key: string;
  name: string;
  size: number;
  kind: 'image' | 'video' | 'file';
  width: number | null;
  height: number | null;
}

export interface ChatMessage {
  /** Made by the app that sends the message. */
  id: string;
  /** The place among the messages of the chat. */
  number: number;
  /** Counts on with each change of any message. */
  change: number;
  /** The message that this one replies to. */
  thread: string | null;
  /** Null for what the chat itself says. */
  personId: string | null;
  text: string;
  attachments: readonly ChatAttachment[];
  reactions: readonly { personId: string; kind: string }[];
  replies: number;
  sentAt: string;
  edited: boolean;
  deleted: boolean;
  /** Of an own message that the server doesn't have yet: on its way, or refused. */
  state?: 'waiting' | 'refused';
  /** Why the server won't take it. */
  refusal?: string | undefined;
}

export interface Draft {
  text: string;
  attachments?: readonly ChatAttachment[];
  thread?: string | null;
}

/** The server's answer: a part of the history. */
export interface Page {
  messages: ChatMessage[];
  /** Unread replies, with the messages that they reply to. */
  news: ChatMessage[];
  hasOlder: boolean;
  number: number;
}

/** The server's answer: what has happened since a number, and who takes part by now. */
export interface Changes extends Pick<ChatRecord, 'people' | 'read'> {
  messages: ChatMessage[];
  hasMore: boolean;
  number: number;
}

/** The server's answer: who takes part. */
export interface ChatRecord {
  id: string;
  people: ChatPerson[];
  /** How far each member has read, by message number. */
  read: Record<string, number>;
  latest?: Page;
}
