import { makeVar } from '@apollo/client';
import { changes } from '@/core/data/changes';
import { sendError } from '@/core/reporting/crashReporter';
import { onLogout } from '@/core/session/logout';
import { wait } from '@/core/timing/wait';
import type { Chat } from './Chat';
import * as client from './chatClient';

const MOST_TRIES = 4;
const PAUSE_MS = 1000;

interface User {
  id: string;
}

/** Screens watch it: the first chat after sign-in opens while the connection is being made. */
export const reactiveChatStatus = makeVar<'disconnected' | 'connecting' | 'connected'>('disconnected');

let user: User | undefined;
let retries = MOST_TRIES;
/** Changes with each disconnection: what was under way before it is dropped. */
let round = {};

let channels = new Map<string, Chat>();

/** The connection brings the chat for which it is made. */
export const configureChat = (person: User, opened?: string): Promise<void> =>
  connectUser(person, opened ? [opened] : []);

function keep(found: readonly Chat[]): void {
  for (const channel of found) {
    channels.delete(channel.id);
    channels.set(channel.id, channel);
  }
}

/** Tries up to four times. Later the budget is full again as soon as the connection or the app is back. */
export async function connectUser(person: User, wanted: readonly string[] = []): Promise<void> {
  if (user && user.id !== person.id) disconnectUser();
  user = person;
  const own = round;
  while (retries > 0 && reactiveChatStatus() === 'disconnected' && own === round) {
    reactiveChatStatus('connecting');
    try {
      const found = await client.connect(person.id, wanted);
      if (own !== round) return;
      keep(found);
      retries = MOST_TRIES;
      reactiveChatStatus('connected');
    } catch (error) {
      if (own !== round) return;
      console.warn('Error connecting to the chat', error);
      sendError(error);
      retries -= 1;
      await wait(PAUSE_MS);
      if (own === round) reactiveChatStatus('disconnected');
    }
  }
}

changes.subscribe(() => {
  retries = MOST_TRIES;
  if (user && reactiveChatStatus() === 'disconnected') connectUser(user);
});

/** Every chat that was found so far, the latest last. */
export async function getChannels(ids: readonly string[]): Promise<Chat[]> {
  if (reactiveChatStatus() !== 'connected') return [];
  const own = round;
  if (!ids.every((id) => channels.has(id))) {
    try {
      const found = await client.query(ids);
      if (own !== round) return [];
      keep(found);
    } catch (error) {
      sendError(error);
    }
  }
  return [...channels.values()];
}

export async function getChannel(id: string): Promise<Chat | undefined> {
  if (!channels.has(id)) await getChannels([id]);
  return channels.get(id);
}

/** For whoever leaves or deletes a folder. */
export async function leaveChannel(id: string): Promise<void> {
  if (reactiveChatStatus() !== 'connected') return;
  channels.get(id)?.drop();
}

/** Needs no answer: the token is revoked before, and the next one to sign in must find nothing. */
export function disconnectUser(): void {
  round = {};
  user = undefined;
  retries = MOST_TRIES;
  channels = new Map();
  client.disconnect();
  reactiveChatStatus('disconnected');
}

onLogout(disconnectUser);
