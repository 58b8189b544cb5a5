import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { firstValueFrom, Observable, Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { wait } from '@/core/timing/wait';
import { changes, tellChange } from './changes';
import { freshLink } from './freshLink';

const READ = gql`query Read { value }`;
const SAVE = gql`mutation Save { save }`;

/** Each request waits for the test to answer it. */
function askWith(patience?: number) {
  const asked: { name: string | undefined; answer: (data: object, extensions?: object) => void }[] = [];
  const server = new ApolloLink(
    ({ operationName }) =>
      new Observable((caller) => {
        const heard = new Subject<ApolloLink.Result>();
        heard.subscribe((result) => {
          caller.next(result);
          caller.complete();
        });
        const answer = (data: object, extensions = {}) => heard.next({ data, extensions });
        asked.push({ name: operationName, answer });
      }),
  );
  const link = ApolloLink.from([freshLink(patience), server]);
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const read = client.query<{ value: string }>({ query: READ, fetchPolicy: 'no-cache' });
  return { asked, client, value: read.then(({ data }) => data?.value) };
}

it('asks again for an answer from before a change, once the change is saved', async () => {
  const { asked, client, value } = askWith();
  await expect.poll(() => asked.length).toBe(1);
  const save = client.mutate({ mutation: SAVE });
  await expect.poll(() => asked.length).toBe(2);
  asked[0]?.answer({ value: 'old' });
  expect(asked).toHaveLength(2);
  asked[1]?.answer({ save: true });
  await save;
  await expect.poll(() => asked.length).toBe(3);
  asked[2]?.answer({ value: 'new' });
  expect(await value).toBe('new');
});

it('takes back nothing that was saved meanwhile, however long it has waited', async () => {
  const { asked, client, value } = askWith(0);
  const save = client.mutate({ mutation: SAVE });
  await expect.poll(() => asked.length).toBe(2);
  asked[1]?.answer({ save: true });
  await save;
  asked[0]?.answer({ value: 'old' });
  await expect.poll(() => asked.length).toBe(3);
  asked[2]?.answer({ value: 'new' });
  expect(await value).toBe('new');
});

it('shows what others have done while ticks are on their way', async () => {
  const { asked, client, value } = askWith(60_000);
  const save = client.mutate({ mutation: SAVE, context: { isCovered: true } });
  await expect.poll(() => asked.length).toBe(2);
  asked[0]?.answer({ value: 'of others' });
  expect(await value).toBe('of others');
  asked[1]?.answer({ save: true });
  await save;
});

it('shows the first answer when it comes, and what was saved meanwhile after it', async () => {
  const { asked, client } = askWith();
  const shown: unknown[] = [];
  client
    .watchQuery<{ value: string }>({ query: gql`query Open { value }`, context: { isShown: true } })
    .subscribe(({ data }) => data && shown.push(data.value));
  const save = client.mutate({ mutation: SAVE });
  await expect.poll(() => asked.length).toBe(3);
  asked.find(({ name }) => name === 'Open')?.answer({ value: 'old' });
  await expect.poll(() => shown).toEqual(['old']);
  asked.find(({ name }) => name === 'Save')?.answer({ save: true });
  await save;
  await expect.poll(() => asked.filter(({ name }) => name === 'Open')).toHaveLength(2);
  asked.findLast(({ name }) => name === 'Open')?.answer({ value: 'new' });
  await expect.poll(() => shown).toEqual(['old', 'new']);
});

it('tells of a change once, when it is saved, although others hear of it before', async () => {
  const { asked, client } = askWith();
  const heard: number[] = [];
  const hearing = changes.subscribe((some) => heard.push(some.length));
  const save = client.mutate({ mutation: SAVE });
  await expect.poll(() => asked.length).toBe(2);
  tellChange();
  await wait(100);
  expect(heard).toEqual([]);
  asked[1]?.answer({ save: true });
  await save;
  await wait(100);
  expect(heard).toEqual([2]);
  hearing.unsubscribe();
});

it('sends a query that changes something once', async () => {
  const { asked, client } = askWith();
  const begin = client.query({ query: gql`query Begin { begin }`, context: { saves: true } });
  await expect.poll(() => asked.length).toBe(2);
  tellChange();
  asked[1]?.answer({ begin: true });
  await begin;
  expect(asked.filter(({ name }) => name === 'Begin')).toHaveLength(1);
});

it.each([
  ['a save that hangs', (client: ApolloClient) => void client.mutate({ mutation: SAVE }).catch(() => {})],
  ['changes that never stop', () => {}],
])('%s holds nothing up for good', async (_, begin) => {
  const { asked, client, value } = askWith(150);
  begin(client);
  const changing = setInterval(() => {
    tellChange();
    for (const { name, answer } of asked) if (name === 'Read') answer({ value: 'at last' });
  }, 20);
  expect(await value).toBe('at last');
  clearInterval(changing);
  // Whatever is tested next would wait for it.
  asked.find(({ name }) => name === 'Save')?.answer({ save: true });
});

it('tells what a change concerns, if the answer says so', async () => {
  const { asked, client } = askWith();
  const told = firstValueFrom(changes);
  const save = client.mutate({ mutation: SAVE });
  await expect.poll(() => asked.length).toBe(2);
  const change = { tool: 'ShoppingList' };
  asked[1]?.answer({ save: true }, { changes: [change] });
  await save;
  expect(await told).toEqual([change]);
});
