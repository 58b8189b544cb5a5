// Live updates: each change runs the stored documents of those whom it concerns, and sends them the results.

import { randomUUID } from 'node:crypto';
import { getOperationAST, Kind, type SelectionSetNode } from 'graphql';
import { memberIdsOf, peopleAround } from '../access.ts';
import { relativesIn } from '../belonging.ts';
import type { Change, Context } from '../context.ts';
import { DAY } from '../dates/dates.ts';
import { type Operation, read, run } from '../graphql/graphql.ts';
import { HttpError } from '../http.ts';
import type { SubscriptionRecord, Tool } from '../records.ts';
import type { Service } from '../service.ts';
import type { Realtime } from './realtime.ts';

type Topic = SubscriptionRecord['topic'];

const DAYS_KEPT = 7;
/** What a client that is away can catch up with; whoever missed more is told of the newest. */
const MAX_MISSED = 100;

const topicsOf: Record<Change['what'], Topic[]> = {
  folder: ['folders'],
  folderGone: ['folders'],
  tool: ['tools'],
  widget: ['tools'],
  note: ['tools', 'notes'],
  list: ['tools', 'lists'],
  calendars: ['calendars'],
  family: ['folders'],
  person: ['folders'],
  personGone: [],
  message: ['folders'],
  read: ['folders'],
  typing: [],
};

export class Subscriptions {
  readonly #service: Service;
  readonly #realtime: Realtime;
  /** By channel, each change once. */
  readonly #missed = new Map<string, Map<string, Change>>();

  constructor(service: Service, realtime: Realtime) {
    this.#service = service;
    this.#realtime = realtime;
    service.onChanges((changes, socketId) => {
      for (const change of changes) this.#publish(change, socketId);
    });
    realtime.listen({
      admits: (personId, channel) => this.#isOwner(personId, channel),
      joined: (channel) => this.#catchUp(channel),
      left: (channel) => this.#end(channel),
    });
  }

  /** Keeps the subscription and gives the name of its channel. */
  open(operation: Operation, { viewer, baseUrl, chainId, now }: Context): string {
    const table = this.#service.store.table('subscriptions');
    const variables = operation.variables ?? {};
    if ((variables.userId ?? variables.id) !== viewer.id)
      throw new HttpError(403, 'Live updates are for their own user only');
    const topic = topicOf(operation);
    const id = `private-${randomUUID()}`;
    const subscription = {
      id,
      personId: viewer.id,
      chainId: chainId ?? null,
      topic,
      document: operation.query,
      variables,
      operationName: operation.operationName ?? null,
      baseUrl,
      usedAt: now().toISOString(),
    };
    this.#service.store.transaction(() => table.put(subscription), viewer);
    return id;
  }

  /** Ends those to which nobody has listened for long. */
  tidy(): void {
    const { store, now } = this.#service;
    const oldest = new Date(now().getTime() - DAYS_KEPT * DAY).toISOString();
    for (const { id, usedAt } of store.table('subscriptions').all())
      if (this.#realtime.isJoined(id))
        store.table('subscriptions').update(id, { usedAt: now().toISOString() });
      else if (usedAt < oldest) this.#end(id);
  }

  #isOwner(personId: string, channel: string): boolean {
    return this.#service.store.table('subscriptions').get(channel)?.personId === personId;
  }

  #publish(change: Change, socketId?: string): void {
    const { store } = this.#service;
    const topics = topicsOf[change.what];
    const key = JSON.stringify(change);
    for (const personId of audienceOf(this.#service, change)) {
      for (const subscription of store.table('subscriptions').where('personId', personId)) {
        if (!topics.includes(subscription.topic)) continue;
        if (!takesAway(change) && this.#realtime.isJoinedBy(subscription.id, socketId)) continue;
        if (!this.#isSignedIn(subscription)) {
          this.#end(subscription.id);
          continue;
        }
        if (this.#realtime.isJoined(subscription.id)) this.#send(subscription, change);
        else this.#keep(subscription.id, key, change);
      }
    }
  }

  #isSignedIn({ chainId }: SubscriptionRecord): boolean {
    return !chainId || this.#service.store.table('sessions').where('chainId', chainId).length > 0;
  }

  #send(subscription: SubscriptionRecord, change: Change): void {
    const { store } = this.#service;
    const person = store.table('people').get(subscription.personId);
    if (!person || !store.table('subscriptions').get(subscription.id)) return;
    const context = this.#service.contextFor(person, subscription.baseUrl);
    const { document: query, operationName, variables } = subscription;
    const result = run({ query, operationName, variables }, context, eventOf(context, change));
    this.#realtime.send(subscription.id, 'update', { result, more: true });
    if (result.data !== undefined) return;
    // It asks for too much. With each change everybody would wait for it, and for others of the same app.
    for (const { id, chainId } of store.table('subscriptions').where('personId', person.id))
      if (chainId === subscription.chainId) this.#end(id);
  }

  #keep(channel: string, key: string, change: Change): void {
    const changes = this.#missed.get(channel) ?? new Map<string, Change>();
    this.#missed.set(channel, changes);
    changes.delete(key);
    changes.set(key, change);
    const [oldest] = changes.keys();
    if (changes.size > MAX_MISSED && oldest) changes.delete(oldest);
  }

  #catchUp(channel: string): void {
    const subscription = this.#service.store.table('subscriptions').get(channel);
    const changes = this.#missed.get(channel)?.values() ?? [];
    this.#missed.delete(channel);
    if (!subscription) return;
    // Who has left a folder meanwhile learns no more of it.
    for (const change of changes)
      if (audienceOf(this.#service, change).includes(subscription.personId)) this.#send(subscription, change);
  }

  #end(channel: string): void {
    this.#missed.delete(channel);
    this.#service.store.table('subscriptions').delete(channel);
  }
}

/** By this an app also learns what it has to forget, whoever did it. */
const takesAway = ({ what }: Change) => what === 'tool' || what === 'folderGone';

function audienceOf(service: Service, change: Change): string[] {
  if (change.what === 'personGone') return [];
  if (change.what === 'calendars' || change.what === 'read') return [change.personId];
  if (change.what === 'folderGone') return change.personIds;
  if (change.what === 'family') {
    const family = service.store.table('families').get(change.familyId);
    return family ? relativesIn(service, family).map(({ id }) => id) : [];
  }
  if (change.what === 'person') {
    const person = service.store.table('people').get(change.personId);
    return person ? peopleAround(service, person).map(({ id }) => id) : [];
  }
  return memberIdsOf(service, change.folderId);
}

/** The source of the subscription's root field. Since the change a tool may have moved on to another folder. */
function eventOf({ store, viewer }: Context, change: Change): unknown {
  if (change.what === 'calendars' || change.what === 'personGone') return { user: { currentUser: viewer } };
  if (change.what === 'folderGone')
    return { userDiscussion: { deletedObjects: { discussionId: change.folderId } } };
  if (change.what === 'family' || change.what === 'person') return { userDiscussion: {} };
  const discussion = store.table('folders').get(change.folderId);
  if (!('toolId' in change)) return { userDiscussion: { discussion } };
  const tool: Tool | undefined =
    store.table('lists').get(change.toolId) ??
    store.table('notes').get(change.toolId) ??
    store.table('widgets').get(change.toolId);
  const place = tool?.kind === 'Note' ? 'note' : tool?.kind === 'Widget' ? 'widget' : 'list';
  return { userDiscussion: { discussion, [place]: tool?.folderId === change.folderId ? tool : undefined } };
}

/** Which changes a document is about follows from what it selects. */
function topicOf({ query, operationName }: Operation): Topic {
  const root = getOperationAST(read(query).document, operationName)?.selectionSet;
  const event = root?.selections[0];
  if (event?.kind !== Kind.FIELD) throw new HttpError(400, 'A subscription selects one field');
  if (event.name.value === 'user') return 'calendars';
  const fields = namesIn(event.selectionSet);
  if (fields.includes('deletedObjects')) return 'folders';
  if (fields.includes('widget')) return 'tools';
  return fields.includes('list') ? 'lists' : 'notes';
}

const namesIn = (selections: SelectionSetNode | undefined) =>
  (selections?.selections ?? []).flatMap((entry) => (entry.kind === Kind.FIELD ? entry.name.value : []));
