import { beforeEach, expect, test } from 'vitest';
import { sendMessage } from '../../chat/messages.ts';
import { type Household, household } from '../../household.ts';

interface Stack {
  items: { id: string; name: string }[];
}

let home: Household;
let folder: { id: string; externalChatId: string };

const ask: Household['ask'] = (...request) => home.ask(...request);
const create = (person: string, input: object) =>
  ask(person, 'CreateDiscussion', { input }).createDiscussion.discussion;
const names = (person: string, query = 'sort:custom', state = ['active']) =>
  ask(person, 'DiscussionList', { query, state, first: 25 }).topics.nodes.map(
    ({ name }: { name: string }) => name,
  );

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  folder = create('ann', { name: '🏡 Home', userIds: ['ann', 'bob'], idempotencyKey: 'once' });
});

test('Who is not a member reaches nothing of a folder', () => {
  const discussionId = folder.id;
  const list = { discussionId, input: { type: 'CheckList', name: 'Secrets' } };
  const { id: listId } = ask('ann', 'CreateList', { input: list }).createList.list;
  const { id: noteId } = ask('ann', 'CreateNote', { input: { input: { discussionId, name: 'Diary' } } })
    .createNote.note;
  const { id: taskId } = ask('ann', 'CreateTask', { input: { taskInput: { listId, name: 'Hide' } } })
    .createTask.task;
  const { id: sectionId } = ask('ann', 'CreateSection', { input: { listId, name: 'Top' } }).createSection
    .section;
  const event = { name: 'Party', createdFromDiscussionId: discussionId, occurringOn: '2026-03-06T15:00:00Z' };
  const { id: eventId } = ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: event } })
    .createDailyPlanItem.dailyPlanItem;
  const attempts: [string, object][] = [
    ['Discussion', { id: discussionId }],
    ['Stacks', { discussionId }],
    ['List', { listId }],
    ['Note', { id: noteId }],
    ['Task', { id: taskId }],
    ['Event', { id: eventId }],
    ['EditDiscussion', { input: { discussionId, name: 'Mine' } }],
    ['InviteGuestUsers', { input: { discussionId, userIds: ['stranger'] } }],
    ['CreateList', { input: list }],
    ['EditList', { input: { listId, input: { name: 'Mine' } } }],
    ['EditNote', { input: { id: noteId, input: { body: 'Mine' } } }],
    ['EditTask', { input: { taskId, taskInput: { name: 'Mine' } } }],
    ['DestroySection', { input: { id: sectionId } }],
    ['DestroyDailyPlanItem', { input: { dailyPlanItemId: eventId } }],
    ['AIGenerate', { prompt: 'Fill it', promptType: 'CheckList', itemId: listId }],
  ];
  for (const [operation, variables] of attempts)
    expect(() => ask('stranger', operation, variables), operation).toThrow('access');
  expect(ask('stranger', 'Discussions', { streamChannelIds: [folder.externalChatId] }).discussions).toEqual(
    [],
  );
  expect(ask('stranger', 'events', { userIds: [], date: '2026-03-06' }).dailyPlanItems).toEqual([]);
  expect(() => create('stranger', { name: 'Trap', userIds: ['ann'] })).toThrow('know');
});

test('What has left a folder, or was never meant for it, is out of reach from there', () => {
  const tools = { discussionId: folder.id, input: { type: 'TaskList', name: 'Surprise' } };
  const { id: listId } = ask('ann', 'CreateList', { input: tools }).createList.list;
  const taskInput = { listId, name: 'Buy a present', userIds: ['bob', 'stranger'] };
  const { task } = ask('ann', 'CreateTask', { input: { taskInput } }).createTask;
  expect(task.users).toMatchObject([{ id: 'bob' }]);
  ask('ann', 'CreateTask', { input: { taskInput: { listId, name: 'Wrap it' } } });
  const secret = create('ann', { name: '🎁 Secret' });
  const moved = { discussionId: secret.id, name: 'A bike for Bob' };
  ask('ann', 'EditList', { input: { listId, input: moved } });
  const feed = (person: string) => ask(person, 'Activities').activities.nodes[0];
  expect(feed('bob').body).not.toContain('bike');
  expect([feed('ann').list?.id, feed('bob').list]).toEqual([listId, null]);

  const { token } = ask('ann', 'CreateInviteToken', { input: { discussionIds: [secret.id] } })
    .createInviteToken.inviteToken;
  const offered = () => ask('stranger', 'InviteByToken', { token }).inviteToken.discussions.nodes;
  expect(offered()).toMatchObject([{ name: '🎁 Secret' }]);
  ask('stranger', 'DeclineTokenInvite', { token });
  expect(offered()).toEqual([]);
});

test('Only the owner deletes a folder or removes others; who leaves as the owner hands it on', () => {
  const { id: discussionId } = folder;
  const remove = (person: string, userIds: string[]) =>
    ask(person, 'DestroyUserDiscussion', { input: { discussionId, userIds } }).destroyUserDiscussion
      .discussion;
  const destroy = (person: string) => ask(person, 'DestroyDiscussion', { input: { discussionId } });
  expect(() => destroy('bob')).toThrow('owner');
  expect(() => remove('bob', ['ann'])).toThrow('owner');
  expect(remove('ann', ['ann']).owner.id).toBe('bob');
  expect(names('ann')).toEqual([]);
  expect(home.changes).toContainEqual({ what: 'folderGone', folderId: discussionId, personIds: ['ann'] });
  expect(() => remove('bob', ['bob'])).toThrow('Delete it');
  destroy('bob');
  for (const kind of ['stacks', 'memberships'] as const)
    expect(home.store.table(kind).where('folderId', discussionId)).toEqual([]);
});

test('A folder is made once for one key; its order is that of each member', () => {
  expect(create('ann', { name: '🏡 Home', idempotencyKey: 'once' }).id).toBe(folder.id);
  create('ann', { name: '🎒 School', userIds: ['bob'] });
  expect(names('bob')).toEqual(['🎒 School', '🏡 Home']);
  ask('ann', 'EditDiscussion', { input: { discussionId: folder.id, sortOrder: 0 } });
  expect(names('ann')).toEqual(['🏡 Home', '🎒 School']);
  expect(names('bob')).toEqual(['🎒 School', '🏡 Home']);
  expect(names('bob', 'sort:alphabetical')).toEqual(['🏡 Home', '🎒 School']);
});

test('Who joins finds the folders in the order of whoever invites, and a question stays on top of the chats', () => {
  create('ann', { name: '🎒 School' });
  const { id } = folder;
  const record = home.store.table('folders').get(id)!;
  home.setNow('2026-03-05T16:00:00Z');
  sendMessage(home.contextOf('bob'), record, { id: 'question-of-bob-1', text: 'When do we leave?' });
  home.setNow('2026-03-05T17:00:00Z');
  const all = ask('ann', 'DiscussionList', { query: 'sort:alphabetical', state: ['active'], first: 25 })
    .topics.nodes;
  const input = { discussionIds: all.map((other: { id: string }) => other.id) };
  const { token } = ask('ann', 'CreateInviteToken', { input }).createInviteToken.inviteToken;
  ask('stranger', 'AcceptTokenInvite', { token });
  for (const sort of ['custom', 'most_recent'])
    expect(names('stranger', `sort:${sort}`)).toEqual(['🎒 School', '🏡 Home']);
  const chats = ask('ann', 'GroupChatList', { query: 'chat_enabled:true', first: 25 }).topics.nodes;
  expect(chats[0]).toMatchObject({ name: '🏡 Home', lastMessage: 'When do we leave?' });
  expect(chats[1]).toMatchObject({ lastMessage: 'stranger joined', lastMessageSystemMessage: true });
});

const upload = (person: string): string => {
  const file = { fileName: 'a.png', fileSize: 1, contentType: 'image/png', photo: true };
  const { key } = ask(person, 'CreateDirectUpload', { input: { directUploadInput: file } }).createDirectUpload
    .directUpload;
  const uploads = home.store.table('uploads');
  uploads.update(uploads.where('key', key)[0]!.id, { stored: true });
  return key;
};

test('Editing changes only what is sent; a new cover has a new id', () => {
  const edit = (input: object) =>
    ask('bob', 'EditDiscussion', { input: { discussionId: folder.id, ...input } }).editDiscussion.discussion;
  const reminderInput = {
    reminderRrule: 'RRULE:FREQ=WEEKLY;BYDAY=MO',
    reminderUserIds: ['ann'],
    reminderBody: 'Look',
  };
  edit({ reminderInput, discussionInput: { photoInput: { key: upload('bob') } } });
  const { coverPhoto } = edit({ description: 'Ours' });
  expect(edit({ name: '🏠 House' })).toMatchObject({
    description: 'Ours',
    reminder: { body: 'Look' },
    coverPhoto,
  });
  const cover = (key: string) => edit({ discussionInput: { photoInput: { key } } }).coverPhoto;
  expect(cover(upload('bob')).id).not.toBe(coverPhoto.id);
  expect(() => cover(upload('stranger'))).toThrow('uploaded');
  const emptied = edit({ reminderInput: {}, discussionInput: { photoInput: {}, archived: true } });
  expect(emptied).toMatchObject({ reminder: null, coverPhoto: null });
  expect([names('ann'), names('ann', 'sort:archived_at', ['archived'])]).toEqual([[], ['First', '🏠 House']]);
});

test('A template makes one folder with its tools, however often it is asked for', () => {
  const [plan] = ask('ann', 'PlanFeed', { query: 'onboarding:true' }).planFeed.nodes;
  const install = () =>
    ask('ann', 'InstallPlan', { input: { planId: plan.id, userIds: ['ann'], idempotencyKey: 'k' } })
      .installPlan.discussion;
  const { id, items } = install();
  expect(items.totalCount).toBeGreaterThan(1);
  expect(install()).toMatchObject({ id, items });
});

test('First lists are made in the folder that most of the family shares; its place in the list of folders stays', () => {
  const input = { profileUserInput: { firstName: 'Leo' }, discussionIds: [folder.id] };
  ask('ann', 'CreateProfileUser', { input });
  create('ann', { name: '💐 Parents', userIds: ['bob'] });
  create('ann', { name: '🎁 Secret' });
  const [first] = ask('ann', 'CurrentUser').currentUser.discussions;
  expect([first.name, names('ann')]).toEqual(['🏡 Home', ['🎁 Secret', '💐 Parents', '🏡 Home']]);
});

test('A to-do for a folder without a to-do list brings one along, also when it is moved there', () => {
  const add = (name: string) =>
    ask('ann', 'CreateTask', { input: { taskInput: { name, discussionId: folder.id } } }).createTask.task.id;
  const [taskId] = ['Pack the bag', 'Feed the cat'].map(add);
  const { id: discussionId } = create('ann', { name: '🎒 School' });
  ask('ann', 'EditTask', { input: { taskId, taskInput: { discussionId, listId: null } } });
  const lists = home.store.table('lists').all();
  expect(lists.map(({ folderId, name }) => [folderId, name])).toEqual([
    [folder.id, 'To-do list'],
    [discussionId, 'To-do list'],
  ]);
  expect(home.store.table('items').get(taskId)).toMatchObject({
    listId: lists[1]?.id,
    folderId: discussionId,
  });
});

test('A folder that is made from a prompt gets its name and tools a little later', () => {
  const prompt = 'Help me plan a Disney-themed birthday party for a 6 year old girl and 10 guests. ';
  const { id } = create('ann', { name: '💬 Preparing...', prompt });
  home.finishWork();
  const { discussion } = ask('ann', 'Discussion', { id });
  expect(discussion.name).toMatch(/^🎂 Disney-themed birthday party/);
  expect(discussion.aiToolsCreatedAt).not.toBeNull();
  const tools = ask('ann', 'Stacks', { discussionId: id }).stacks.nodes.flatMap(({ items }: Stack) => items);
  expect(tools.length).toBeGreaterThan(2);
  const guests = tools.find(({ name }: Stack['items'][number]) => name === 'Guest list');
  expect(ask('ann', 'List', { listId: guests.id, query: '' }).list.items.nodes).toEqual([]);
});

test('The feed calls things by the names that they have by now, or by their kind', () => {
  const input = { discussionId: folder.id, name: 'Untitled' };
  const { id } = ask('ann', 'CreateNote', { input: { input } }).createNote.note;
  const newest = () => ask('bob', 'Activities').activities.nodes[0].body;
  expect(newest()).toContain('a note');
  ask('ann', 'EditNote', { input: { id, input: { name: 'Babysitter' } } });
  expect(newest()).toContain('Babysitter');
});

test('The feed tells who has taken away a whole list or folder, and where it is only to those who are there', () => {
  const { id: discussionId } = folder;
  const add = (name: string, stackId?: string) =>
    ask('ann', 'CreateList', { input: { discussionId, input: { type: 'EventList', name, stackId } } })
      .createList.list.id;
  const own = create('bob', { name: '🎒 Own' });
  ask('bob', 'EditList', { input: { listId: add('Calendar'), input: { discussionId: own.id } } });
  ask('bob', 'DestroyList', { input: { listId: add('Untitled') } });
  const { stack } = ask('ann', 'CreateStack', {
    input: { discussionId, input: { name: 'Clubs' } },
  }).createStack;
  for (const name of ['Choir', 'Judo']) add(name, stack.id);
  ask('bob', 'DestroyStack', { input: { stackId: stack.id } });
  ask('bob', 'EditDiscussion', { input: { discussionId, discussionInput: { archived: true } } });
  const feed = (person: string) =>
    ask(person, 'Activities').activities.nodes.map(({ body }: { body: string }) =>
      JSON.parse(body)
        .map(({ text }: { text: string }) => text)
        .join(' '),
    );
  const others = ['bob deleted an event list', 'bob deleted Clubs', 'bob archived 🏡 Home'];
  expect(feed('ann')).toEqual(['bob moved Calendar to another folder', ...others]);
  expect(feed('bob')).toEqual(['bob moved Calendar to 🎒 Own', ...others]);
});

test('A tool is marked while it is filled, and other prompts bring other items', () => {
  const fill = (prompt: string) => {
    const input = { discussionId: folder.id, input: { type: 'CheckList', name: prompt } };
    const { id: listId } = ask('ann', 'CreateList', { input }).createList.list;
    const read = () => ask('bob', 'List', { listId, query: '' }).list;
    ask('ann', 'AIGenerate', { prompt, promptType: 'CheckList', itemId: listId });
    expect(read().aiGeneratingAt).not.toBeNull();
    home.finishWork();
    expect(read().aiGeneratingAt).toBeNull();
    return read().items.nodes.map(({ name }: { name: string }) => name);
  };
  expect(fill('Pack 5 things for the beach')).toHaveLength(5);
  expect(fill('A weekend in a tent')).toContain('Sleeping bags');
  expect(fill('Things to bring: milk, eggs and bread')).toEqual(['Milk', 'Eggs', 'Bread']);
});

test('A note that has been changed meanwhile is not overwritten, not even by its writer on another device', () => {
  const input = { discussionId: folder.id, name: 'Plan' };
  const { id, version } = ask('ann', 'CreateNote', { input: { input } }).createNote.note;
  const save = (person: string, body: string, read: number) =>
    ask(person, 'EditNote', { input: { id, version: read, input: { body, idempotencyKey: body } } }).editNote
      .note;
  expect(save('ann', '<p>One</p>', version).version).toBe(version + 1);
  // The answer to a save may be lost.
  expect(save('ann', '<p>One</p>', version).version).toBe(version + 1);
  for (const person of ['ann', 'bob'])
    expect(() => save(person, '<p>Mine</p>', version)).toThrow('Somebody else');
  expect(save('bob', '<p>One, two</p>', version + 1).version).toBe(version + 2);
  expect(save('ann', '<p>One</p>', version)).toMatchObject({ version: version + 2, body: '<p>One, two</p>' });
});

test('A weekly reminder comes on the next day for whoever has midnight in between', () => {
  const reminder = 'DTSTART:20270321T233000Z\nRRULE:FREQ=WEEKLY;BYDAY=SU';
  const reminderUserIds = ['ann', 'bob'];
  home.store.table('people').update('bob', { timeZone: 'Europe/Berlin' });
  const reminderInput = { reminderRrule: reminder, reminderUserIds, reminderBody: 'Look' };
  ask('ann', 'EditDiscussion', { input: { discussionId: folder.id, reminderInput } });
  const list = { discussionId: folder.id, input: { type: 'MealPlan', name: 'Meals' } };
  const { id: listId } = ask('ann', 'CreateList', { input: list }).createList.list;
  const input = { metadata: JSON.stringify({ reminder }), reminderUserIds };
  ask('ann', 'EditList', { input: { listId, input } });
  const days = (person: string) =>
    ask(person, 'Reminders', { userIds: [], date: '2027-03-20' }).currentUser.reminders.map(
      ({ rrule }: { rrule: string }) => rrule.slice(-2),
    );
  expect([days('ann'), days('bob')]).toEqual([
    ['SU', 'SU'],
    ['MO', 'MO'],
  ]);
});
