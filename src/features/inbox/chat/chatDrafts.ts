import type { ChatAttachment, ChatMessage } from '@/core/chat/chatTypes';
import { outbox } from '@/core/data/outbox';
import type { PickedFile } from './attachments/uploadSecureFile';

export interface PendingAttachment {
  id: string;
  file: PickedFile;
  kind: ChatAttachment['kind'];
  hasFailed: boolean;
  uploaded?: ChatAttachment;
}

interface ChatDraft {
  text: string;
  attachments: readonly PendingAttachment[];
  /** A message that is being changed, as it was, and what it is to say. */
  correction?: { message: ChatMessage; text: string } | undefined;
}

const nothing: ChatDraft = { text: '', attachments: [] };

/** What somebody was about to say is still there when they come back. It goes out as a message, not from here. */
const drafts = outbox<ChatDraft>('draft', { send: async () => {} });

/** By the chat or the thread that it is written in. */
export const useChatDraft = (place: string): ChatDraft =>
  drafts.useAll().find(({ id }) => id === place)?.input ?? nothing;

export function changeChatDraft(place: string, change: (draft: ChatDraft) => Partial<ChatDraft>): void {
  const draft = drafts.all().find(({ id }) => id === place)?.input ?? nothing;
  const changed = { ...draft, ...change(draft) };
  if (changed.text || changed.attachments.length > 0 || changed.correction) drafts.keep(changed, place);
  else drafts.takeBack(place);
}
