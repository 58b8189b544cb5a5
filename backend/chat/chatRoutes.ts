import type { Context } from '../context.ts';
import { type Call, HttpError, json, type Route, type Routes, readJson } from '../http.ts';
import type { Folder } from '../records.ts';
import type { Service } from '../service.ts';
import { personOf } from '../signIn/sessions.ts';
import { deleteMessage, editMessage, openChat, react, readChat, sendMessage } from './messages.ts';
import { changesSince, pageOf, toChat, toMessage } from './views.ts';

interface Asked {
  context: Context;
  chat: Folder;
  /** The ids in the path after the chat's own. */
  ids: string[];
  query: URLSearchParams;
  body: Record<string, unknown>;
}

/** By method and path after the chat's id; a star stands for an id. */
const actions: Record<string, (asked: Asked) => unknown> = {
  'GET messages': ({ context, chat, query }) => {
    const since = query.get('since');
    if (since !== null) return changesSince(context, chat, Number(since));
    return pageOf(context, chat, query.get('thread'), Number(query.get('before')));
  },
  'POST messages': ({ context, chat, body }) => toMessage(context, sendMessage(context, chat, body)),
  'PUT messages/*': ({ context, chat, ids: [id = ''], body }) =>
    toMessage(context, editMessage(context, chat, id, body.text)),
  'DELETE messages/*': ({ context, chat, ids: [id = ''] }) =>
    toMessage(context, deleteMessage(context, chat, id)),
  'POST messages/*/reactions/*': ({ context, chat, ids: [id = '', kind = ''] }) =>
    toMessage(context, react(context, chat, id, kind, true)),
  'DELETE messages/*/reactions/*': ({ context, chat, ids: [id = '', kind = ''] }) =>
    toMessage(context, react(context, chat, id, kind, false)),
  'POST read': ({ context, chat, body }) => void readChat(context, chat, body.number),
  'POST typing': ({ context, chat }) =>
    context.changed({ what: 'typing', folderId: chat.id, personId: context.viewer.id }),
};

function contextOf({ request, baseUrl }: Call, service: Service): Context {
  const person = personOf(service.store, request.headers.authorization, service.now());
  if (!person) throw new HttpError(401, 'Please sign in');
  return service.contextFor(person, baseUrl);
}

const act: Route = async (call, service) => {
  const { request, url } = call;
  const [chatId = '', ...path] = url.pathname.slice('/chat/'.length).split('/').map(decodeURIComponent);
  const pattern = path.map((part, index) => (index % 2 === 1 ? '*' : part)).join('/');
  const action = actions[`${request.method} ${pattern}`];
  if (!action) throw new HttpError(404, 'There is nothing at this address');
  const hasBody = Number(request.headers['content-length']) > 0;
  const body = hasBody ? await readJson(call) : {};
  const context = contextOf(call, service);
  const ids = path.filter((_, index) => index % 2 === 1);
  const answer = service.store.transaction(
    () => action({ context, chat: openChat(context, chatId), ids, query: url.searchParams, body }),
    context.viewer,
  );
  return json(answer ?? {});
};

export const chatRoutes: Routes = {
  /** Those of the chats that the caller may read. */
  'GET /chat': (call, service) => {
    const context = contextOf(call, service);
    const ids = call.url.searchParams.get('ids')?.split(',').filter(Boolean) ?? [];
    const chats = ids.flatMap((id) => {
      try {
        return toChat(context, openChat(context, id));
      } catch {
        return [];
      }
    });
    return json(chats);
  },
  'GET /chat/*': act,
  'POST /chat/*': act,
  'PUT /chat/*': act,
  'DELETE /chat/*': act,
};
