import { expect, test } from 'vitest';
import type { ChatMessage, ChatPerson } from '@/core/chat/chatTypes';
import { readersByMessage } from './messageRows';

test.each([
  ['the newest that they have read', 3, 8, 'third'],
  ['one above what others have written since', 4, 8, 'third'],
  ['none that was sent before they joined, though it counts as read for them', 2, 10, undefined],
])('somebody stands as a reader at %s', (_, number, hour, shown) => {
  const at = (time: number) => `2027-05-12T${String(time).padStart(2, '0')}:00:00.000Z`;
  const messages = ['first', 'second', 'third', 'fourth'].map((id, index) => {
    const personId = id === 'fourth' ? 'bob' : 'ann';
    return { id, personId, number: index + 1, sentAt: at(8 + index) } as ChatMessage;
  });
  const people = new Map([['bob', { id: 'bob', joinedAt: at(hour) } as ChatPerson]]);
  const readers = readersByMessage(messages, { ann: 4, bob: number }, people, 'ann');
  expect([...readers]).toEqual(shown ? [[shown, ['bob']]] : []);
});
