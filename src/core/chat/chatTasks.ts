import { Subject } from 'rxjs';
import { outbox } from '@/core/data/outbox';
import { ChatRefusal, chatRequest } from './chatRequest';
import type { ChatMessage } from './chatTypes';
import type { Task } from './mergeMessages';

/** What the server makes of a task: the message as it is now. */
export const chatAnswers = new Subject<{ chatId: string; message: ChatMessage }>();

function ask(task: Task): Promise<ChatMessage> {
  const messages = `/${task.chatId}/messages`;
  const message = `${messages}/${task.messageId}`;
  if (task.kind === 'edit') return chatRequest('PUT', message, { text: task.text });
  if (task.kind === 'remove') return chatRequest('DELETE', message);
  if (task.kind === 'react')
    return chatRequest(task.isGiven ? 'POST' : 'DELETE', `${message}/reactions/${task.reaction}`);
  const { messageId: id, text, attachments, thread } = task;
  return chatRequest('POST', messages, { id, text, attachments, thread });
}

/** Of what is refused, only new messages stay for their author. */
function forget(error: unknown): void {
  if (!(error instanceof ChatRefusal)) throw error;
}

/** What people do in their chats. A new message has its own id there, so that it can be tried again. */
export const chatTasks = outbox<Task>('chat', {
  laneOf: ({ chatId }) => chatId,
  async send(task) {
    const asked = ask(task);
    const message = await (task.kind === 'send' ? asked : asked.catch(forget));
    if (message) chatAnswers.next({ chatId: task.chatId, message });
  },
});

/** Up to which message each chat was read. */
export const chatReads = outbox<{ chatId: string; number: number }>('read', {
  laneOf: ({ chatId }) => chatId,
  send: ({ chatId, number }) => chatRequest('POST', `/${chatId}/read`, { number }).catch(forget),
});
