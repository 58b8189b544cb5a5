// Tells the members of a folder what happens in its chat, while they have it open.
import { memberIdsOf } from '../access.ts';
import type { Change } from '../context.ts';
import type { Realtime } from '../live/realtime.ts';
import type { Service } from '../service.ts';
import { toMessage } from './views.ts';

const PREFIX = 'private-chat-';

export function openChatChannels(service: Service, realtime: Realtime): void {
  const { store } = service;

  /** Who has left the folder may still sit in its channel, but hears nothing more. */
  const tell = (folderId: string, event: string, data: unknown) => {
    const folder = store.table('folders').get(folderId);
    if (folder?.chatEnabled)
      realtime.send(PREFIX + folder.externalChatId, event, data, memberIdsOf(service, folderId));
  };

  const publish = (change: Change) => {
    if (change.what === 'message') {
      const message = store.table('messages').get(change.messageId);
      if (message) tell(change.folderId, 'message', toMessage(service, message));
    }
    if (change.what === 'read' || change.what === 'typing') {
      const { what, folderId, ...data } = change;
      tell(folderId, what, data);
    }
  };
  service.onChanges((changes) => changes.forEach(publish));

  realtime.listen({
    admits: (personId, channel) => {
      if (!channel.startsWith(PREFIX)) return false;
      const [folder] = store.table('folders').where('externalChatId', channel.slice(PREFIX.length));
      return folder?.chatEnabled === true && memberIdsOf(service, folder.id).includes(personId);
    },
  });
}
