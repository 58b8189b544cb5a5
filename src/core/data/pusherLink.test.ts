import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { Observable, of, Subject } from 'rxjs';
import { beforeEach, expect, it } from 'vitest';
import { realtimeLink } from './pusherLink';

const channels = new Map<string, (update: object) => void>();
const realtime = {
  subscribe: (name: string) => ({
    name,
    bind: (_: string, listener: (update: object) => void) => channels.set(name, listener),
  }),
  unsubscribe: (name: string) => channels.delete(name),
};

beforeEach(() => channels.clear());

/** Sends a subscription; `answer` is the moment when the server names its channel. */
function subscribe() {
  const answer = new Subject<void>();
  const server = new ApolloLink(
    (operation) =>
      new Observable((caller) => {
        answer.subscribe(() => {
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
  answer.next();
  const update = channels.get('private-1');
  update?.({ result: { data: { count: 1 } }, more: true });
  update?.({ more: true });
  update?.({ result: { data: { count: 2 } } });
  expect(heard).toEqual([{ count: 1 }, { count: 2 }, 'end']);
  expect(channels.size).toBe(0);
});

it.each([
  ['before the answer', true],
  ['while listening', false],
])('a caller that leaves %s leaves no channel behind', (_, early) => {
  const { answer, subscription } = subscribe();
  if (early) subscription.unsubscribe();
  answer.next();
  subscription.unsubscribe();
  expect(channels.size).toBe(0);
});
