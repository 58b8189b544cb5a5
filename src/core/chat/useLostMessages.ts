import { useReactiveVar } from '@apollo/client/react';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { chatTasks } from './chatTasks';

/** New messages that came too late: the chat in which they would stand is no longer open to their writer. */
export function useLostMessages() {
  const folders = useReactiveVar(reactiveCurrentUser)?.discussions;
  const isOpen = (chatId: string) =>
    !folders || folders.some(({ externalChatId }) => externalChatId === chatId);
  return chatTasks.useAll().filter(({ state, input }) => state === 'refused' && !isOpen(input.chatId));
}
