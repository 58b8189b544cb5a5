import { expect, test } from 'vitest';
import { openUpload } from '../../access.ts';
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

test('A folder shows the beginning of a note, without half a tag or half a sign', () => {
  const { ask } = household('2026-03-05T15:00:00Z');
  const input = { name: 'Home', userIds: [] };
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const start = 'a'.repeat(995);
  for (const rest of ['<a href="https://example.com">b</a>', '&quot;'])
    ask('ann', 'CreateNote', {
      input: { input: { discussionId, body: start + rest + 'b '.repeat(10_000) } },
    });
  const { nodes } = ask('ann', 'Stacks', { discussionId }).stacks;
  const previews = nodes.map(({ items }: { items: { preview: string }[] }) => items[0]?.preview);
  expect(previews).toEqual([start, start]);
});

const OBJECTS = '/storage/dev.s3.amazonaws.com/';

/** Folders of Ann's, with a picture that Bob has sent to the first. */
function twoFolders() {
  const { ask, contextOf } = household('2026-03-05T15:00:00Z');
  const folder = (userIds: string[]): string =>
    ask('ann', 'CreateDiscussion', { input: { name: 'X', userIds } }).createDiscussion.discussion.id;
  const [shared, secret] = [folder(['bob']), folder([])];
  const file = { fileName: 'a.png', fileSize: 1, contentType: 'image/png', discussionId: shared };
  const { key } = ask('bob', 'CreateDirectUpload', { input: { directUploadInput: file } }).createDirectUpload
    .directUpload;
  const addNote = (discussionId: string): string => {
    const input = { discussionId, name: 'Plan', body: `<img src="${OBJECTS}${key}">` };
    return ask('ann', 'CreateNote', { input: { input } }).createNote.note.id;
  };
  const whoSees = () => ['ann', 'bob'].filter((person) => openUpload(contextOf(person), key));
  return { ask, shared, secret, addNote, whoSees };
}

test('A note takes its picture along to another folder, and leaves it to whatever else shows it', () => {
  const { ask, shared, secret, addNote, whoSees } = twoFolders();
  const notes = [addNote(shared), addNote(shared)];
  const seen = notes.map((id) => {
    ask('ann', 'EditNote', { input: { id, input: { discussionId: secret } } });
    return whoSees();
  });
  expect(seen).toEqual([['ann', 'bob'], ['ann']]);
});

test('A picture that is copied into a note of another folder is still there when the first folder is gone', () => {
  const { ask, shared, secret, addNote, whoSees } = twoFolders();
  addNote(secret);
  ask('ann', 'DestroyDiscussion', { input: { discussionId: shared } });
  expect(whoSees()).toEqual(['ann']);
});
