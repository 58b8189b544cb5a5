import type { ChatMessage } from '@/core/chat/chatTypes';

export const DELETED = 'This message was deleted';

/** What a message is called where it doesn't show itself. */
export const messageTitle = ({ deleted, text, attachments }: ChatMessage): string =>
  deleted ? DELETED : text || attachments.map(({ name }) => name).join(', ');
