import { expect, test } from 'vitest';
import { household } from '../../household.ts';

test('A note stays readable, and leads where it did, whatever addresses somebody writes into it', () => {
  const home = household('2026-03-05T15:00:00Z');
  const input = { name: 'Home', userIds: ['ann', 'bob'] };
  const { id: discussionId } = home.ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const body =
    '<img src="/storage/dev.s3.amazonaws.com/%zz"><img src="/storage/dev.s3.amazonaws.com/%ff"><a href="https://example.com/l/news">News</a>';
  const { id } = home.ask('ann', 'CreateNote', { input: { input: { discussionId, name: 'Plan', body } } })
    .createNote.note;
  expect(home.ask('bob', 'Note', { id }).note.body).toContain('"https://example.com/l/news"');
});
