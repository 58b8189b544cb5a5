import { expect, it } from 'vitest';
import type { DefaultListKind } from '@/core/navigation/routes';
import { type AddItemParams, decideDefaultList } from './decideDefaultList';

const list = (id: string) => ({ id, discussion: { externalChatId: `chat ${id}` } });
const target = (listId: string) => ({ listId, externalChatId: `chat ${listId}` });
// Only the folder of list "a" has the members "ann" and "bob"; that of "b" has only "ann".
const includes = (chat: string, userIds: readonly string[]) =>
  userIds.every((id) => id === 'ann' || (id === 'bob' && chat === 'chat a'));

it.each<[string, DefaultListKind, string, string | undefined, AddItemParams, string?, string?]>([
  ['there is none', 'events', '', 'a', {}],
  ['a single list, whoever it is for', 'events', 'b', undefined, { userIds: ['bob'] }, 'b', 'b'],
  ['a single list, though another is asked for', 'tasks', 'a', undefined, target('z'), 'a', 'a'],
  ['the list asked for; the default stays', 'events', 'ab', 'a', target('b'), 'b'],
  ['the default', 'tasks', 'ab', 'b', {}, 'b', 'b'],
  ['the default, whose folder has the people', 'tasks', 'ab', 'a', { userIds: ['bob'] }, 'a', 'a'],
  ['ask, as a person is missing there', 'tasks', 'ab', 'b', { userIds: ['ann', 'bob'] }, undefined, 'b'],
  ['the default: meals are for everybody', 'mealplan', 'ab', 'b', { userIds: ['bob'] }, 'b', 'b'],
  ['ask, as nothing is remembered', 'recipebox', 'ab', undefined, {}],
  ['ask, as the default is gone', 'events', 'ab', 'z', {}],
  ['ask, as an older default names no list', 'events', 'ab', '', {}],
])('%s', (_, kind, lists, saved, params, chosen, remembered) => {
  const question = { kind, lists: lists.split('').map(list), params, includes };
  expect(decideDefaultList({ ...question, saved: saved === undefined ? undefined : target(saved) })).toEqual({
    ...(chosen && { target: target(chosen) }),
    ...(remembered && { remember: target(remembered) }),
  });
});

it('follows the only list to the folder to which it was moved', () => {
  const saved = { listId: 'a', externalChatId: 'the former chat' };
  const question = { kind: 'events' as const, lists: [list('a')], params: {}, includes };
  expect(decideDefaultList({ ...question, saved }).target).toEqual(target('a'));
});
