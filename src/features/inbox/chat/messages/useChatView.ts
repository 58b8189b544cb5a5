import { useSyncExternalStore } from 'react';
import type { Chat } from '@/core/chat/Chat';

/** Part of a chat, drawn anew when it changes. The chat gives the same record until then. */
export const useChatView = <T>(channel: Chat, view: (channel: Chat) => T): T =>
  useSyncExternalStore(channel.subscribe, () => view(channel));
