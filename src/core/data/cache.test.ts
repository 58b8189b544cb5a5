import { gql } from '@apollo/client';
import { beforeEach, expect, it } from 'vitest';
import { cache } from './cache';

const LIST = gql`
  query ($after: String, $first: Int) {
    list(id: "l") {
      id
      items(first: $first, after: $after) {
        nodes {
          id
          key
          name
        }
        pageInfo {
          hasNextPage
          endCursor
        }
      }
    }
  }
`;

const page = (names: string, endCursor: string, hasNextPage = true) => ({
  list: {
    __typename: 'ExpenseList',
    id: 'l',
    items: {
      nodes: [...names].map((name) => ({ __typename: 'ListItem', id: name.toLowerCase(), key: name, name })),
      pageInfo: { hasNextPage, endCursor },
    },
  },
});

const write = (data: object, variables: object) => cache.writeQuery({ query: LIST, data, variables });
const read = (first: number) => {
  const { items } =
    cache.readQuery<ReturnType<typeof page>>({ query: LIST, variables: { first } })?.list ?? {};
  return `${items?.nodes.map(({ name }) => name).join('')} ${items?.pageInfo.endCursor}`;
};

beforeEach(() => cache.reset());

it.each([
  [
    'a second page continues the list',
    [
      ['ab', undefined],
      ['cd', 'b'],
    ],
    'abcd 2',
  ],
  [
    'an item that moved stands in its newer place',
    [
      ['abc', undefined],
      ['bd', 'c'],
    ],
    'acbd 2',
  ],
  [
    'a reload stands for the list from its start',
    [
      ['ab', undefined],
      ['cd', 'b'],
      ['ca', undefined],
    ],
    'ca 3',
  ],
  ['the same id under two keys is two rows', [['aA', undefined]], 'aA 1'],
])('%s', (_, answers, shown) => {
  answers.forEach(([names = '', after], index) => {
    write(page(names, String(index + 1)), { first: 25, after });
  });
  expect(read(25)).toBe(shown);
});

it('keeps a preview apart from the list', () => {
  write(page('abcd', 'all'), { first: 25 });
  write(page('ab', 'few'), { first: 2 });
  expect([read(25), read(2)]).toEqual(['abcd all', 'ab few']);
});

it('takes an update that leaves out part of the identity', () => {
  const query = gql`{ userDiscussion { widget { id aiGeneratingAt } } }`;
  const data = { userDiscussion: { widget: { __typename: 'Widget', id: 'w', aiGeneratingAt: null } } };
  expect(() => cache.writeQuery({ query, data })).not.toThrow();
});

it('finds the items of a range whichever query has read them', () => {
  const ask = (args: string) => gql(`{ dailyPlanItems(userIds: [], date: "2027-05-12"${args}) { id name } }`);
  const dailyPlanItems = [{ __typename: 'DailyPlanItem', id: 'e', name: 'Dentist' }];
  cache.writeQuery({ query: ask(', excludedUserIds: []'), data: { dailyPlanItems } });
  expect(cache.readQuery({ query: ask('') })).toMatchObject({ dailyPlanItems });
  expect(cache.readQuery({ query: ask(', endDate: "2027-05-13"') })).toBeNull();
});
