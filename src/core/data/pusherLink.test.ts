import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { firstValueFrom, Observable, of, Subject } from 'rxjs';
import { beforeEach, expect, it } from 'vitest';
import { changes, tellChange } from './changes';
import { realtimeLink } from './pusherLink';

type Listener = (update: object) => void;

const channels = new Map<string, Map<string, Listener>>();
const realtime = {
  subscribe(name: string) {
    const listeners = new Map<string, Listener>();
    channels.set(name, listeners);
    return { bind: (event: string, listener: Listener) => listeners.set(event, listener) };
  },
  unsubscribe: (name: string) => channels.delete(name),
};
const say = (event: string, update: object = {}) => channels.get('private-1')?.get(event)?.(update);

beforeEach(() => channels.clear());

/** Sends a subscription; `answer` is the moment when the server names its channel, or refuses it. */
function subscribe() {
  const answer = new Subject<'named' | 'refused'>();
  const server = new ApolloLink(
    (operation) =>
      new Observable((caller) => {
        answer.subscribe((word) => {
          if (word === 'refused') return caller.error(new Error('refused'));
          operation.setContext({ response: { headers: new Headers({ 'X-Subscription-ID': 'private-1' }) } });
          caller.next({ data: null });
        });
      }),
  );
  const link = ApolloLink.from([realtimeLink(of(realtime) as never), server]);
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const heard: unknown[] = [];
  const subscription = client
    .subscribe({ query: gql`subscription { count }` })
    .subscribe({ next: ({ data }) => heard.push(data), complete: () => heard.push('end') });
  return { answer, heard, subscription };
}

it('hands on what comes on the channel until the last event', () => {
  const { answer, heard } = subscribe();
  answer.next('named');
  say('update', { result: { data: { count: 1 } }, more: true });
  say('update', { more: true });
  say('update', { result: { data: { count: 2 } } });
  expect(heard).toEqual([{ count: 1 }, { count: 2 }, 'end']);
  expect(channels.size).toBe(0);
});

it.each([
  ['before the answer', true],
  ['while listening', false],
])('a caller that leaves %s leaves no channel behind', (_, early) => {
  const { answer, subscription } = subscribe();
  if (early) subscription.unsubscribe();
  answer.next('named');
  subscription.unsubscribe();
  expect(channels.size).toBe(0);
});

it('begins anew with the next attempt at anything when it was refused, and lets what was missed be read', async () => {
  const { answer, heard, subscription } = subscribe();
  answer.next('refused');
  const next = firstValueFrom(changes);
  tellChange();
  await next;
  answer.next('named');
  const missed = firstValueFrom(changes);
  say('pusher:subscription_succeeded');
  await missed;
  say('update', { result: { data: { count: 1 } }, more: true });
  expect(heard).toEqual([{ count: 1 }]);
  subscription.unsubscribe();
});
