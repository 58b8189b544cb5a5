import { beforeEach, expect, test } from 'vitest';
import { deleteMessage, editMessage, openChat, sendMessage } from './chat/messages.ts';
import { type Household, household } from './household.ts';
import { newPerson } from './people.ts';
import type { Upload } from './records.ts';

const now = '2027-05-12T14:00:00Z';
const times = { occurringOn: '2027-05-13T14:00:00Z', endingOn: '2027-05-13T15:00:00Z' };

let home: Household;
let ask: Household['ask'];
/** Of what Mum has made: the folders, and things in "Home". */
let ids: Record<'home' | 'trip' | 'chat' | 'leo' | 'photo' | 'event' | 'series' | 'message', string>;

const addFolder = (person: string, name: string, userIds: string[] = []) =>
  ask(person, 'CreateDiscussion', { input: { name, userIds } }).createDiscussion.discussion;
const addProfile = (person: string, firstName: string, discussionIds: string[]): string =>
  ask(person, 'CreateProfileUser', { input: { profileUserInput: { firstName }, discussionIds } })
    .createProfileUser.profileUser.id;
function sendPicture(person: string, photo: boolean): Upload {
  const directUploadInput = { fileName: 'a.png', fileSize: 1, contentType: 'image/png', photo };
  const { directUpload } = ask(person, 'CreateDirectUpload', {
    input: { directUploadInput },
  }).createDirectUpload;
  const uploads = home.store.table('uploads');
  return uploads.update(uploads.where('key', directUpload.key)[0]!.id, { stored: true });
}
function addPhoto(person: string): string {
  const { key } = sendPicture(person, true);
  return ask(person, 'CreatePhoto', { input: { input: { key, cover: true } } }).createPhoto.photo.id;
}

/** As the app does it when somebody is new. */
function signUp(id: string): void {
  const person = { id, firstName: id, email: `${id}@example.com` };
  home.store.table('people').put(newPerson(new Date(now), person));
  ask(id, 'CreateFamily', { input: { input: { name: `${id}'s Household` } } });
}
function accept(person: string, host: string, ...discussionIds: string[]): void {
  const { token } = ask(host, 'CreateInviteToken', { input: { discussionIds } }).createInviteToken
    .inviteToken;
  ask(person, 'AcceptTokenInvite', { token });
}
const remove = (person: string, discussionId: string, userId = person) =>
  ask(person, 'DestroyUserDiscussion', { input: { discussionId, userIds: [userId] } });

beforeEach(() => {
  home = household(now, 'UTC', []);
  ask = home.ask;
  for (const id of ['Mum', 'Dad', 'Grandma', 'Sitter', 'Friend', 'Teen', 'Aunt', 'Stranger']) signUp(id);
  const [place, trip] = [addFolder('Mum', 'Home'), addFolder('Mum', 'Lake trip')];
  const fields = { name: 'Practice', createdFromDiscussionId: place.id };
  const event = { input: { dailyPlanItemInput: { ...fields, ...times } } };
  const rule = { rrule: 'FREQ=WEEKLY', originalOccurringOn: times.occurringOn };
  const series = { input: { userFamilyDutyInput: { ...fields, ...rule } } };
  const mum = home.contextOf('Mum');
  ids = {
    home: place.id,
    trip: trip.id,
    chat: place.externalChatId,
    leo: addProfile('Mum', 'Leo', [place.id]),
    photo: addPhoto('Mum'),
    event: ask('Mum', 'CreateDailyPlanItem', event).createDailyPlanItem.dailyPlanItem.id,
    series: ask('Mum', 'CreateUserFamilyDuty', series).createUserFamilyDuty.userFamilyDuty.id,
    message: sendMessage(mum, openChat(mum, place.externalChatId), { id: 'm'.repeat(16), text: 'Hi' }).id,
  };
});

/** Whether this works for somebody. Nothing of it remains. */
function works(attempt: () => unknown): boolean {
  const undo = new Error('undo');
  try {
    home.store.transaction(() => {
      if (!attempt()) return;
      throw undo;
    });
  } catch (error) {
    return error === undo;
  }
  return false;
}

/** See, change, delete: a letter for each that works. */
const rights = (person: string, thing: keyof typeof attempts, id?: string): string =>
  attempts[thing](person, id)
    .map((attempt, index) => (works(attempt) ? 'scd'[index] : '-'))
    .join('');

const chatOf = (person: string) => {
  const context = home.contextOf(person);
  return [context, openChat(context, ids.chat), ids.message] as const;
};
const attempts = {
  profile: (person: string, id = ids.leo) => [
    () => ask(person, 'DiscussionUser', { id }).discussionUser,
    () =>
      ask(person, 'EditProfileUser', { input: { profileUserId: id, profileUserInput: { lastName: 'X' } } }),
    () => ask(person, 'DeleteProfileUser', { input: { profileUserId: id } }),
  ],
  photo: (person: string, id = ids.photo) => [
    () =>
      ask(person, 'CurrentUserPhotos').currentUser.photos.nodes.some(
        (photo: { id: string }) => photo.id === id,
      ),
    () => ask(person, 'EditPhoto', { input: { id, input: { cover: true } } }),
    () => ask(person, 'DestroyPhoto', { input: { id } }),
  ],
  folder: (person: string, discussionId = ids.home) => [
    () => ask(person, 'Discussion', { id: discussionId }),
    () => ask(person, 'EditDiscussion', { input: { discussionId, name: 'X' } }),
    () => ask(person, 'DestroyDiscussion', { input: { discussionId } }),
  ],
  event: (person: string, dailyPlanItemId = ids.event) => [
    () => ask(person, 'Event', { id: dailyPlanItemId }),
    () => ask(person, 'EditDailyPlanItem', { input: { dailyPlanItemId, dailyPlanItemInput: { name: 'X' } } }),
    () => ask(person, 'DestroyDailyPlanItem', { input: { dailyPlanItemId } }),
  ],
  series: (person: string, userFamilyDutyId = ids.series) => [
    () => ask(person, 'EventSchedule', { id: userFamilyDutyId }),
    () =>
      ask(person, 'EditUserFamilyDuty', { input: { userFamilyDutyId, userFamilyDutyInput: { name: 'X' } } }),
    () => ask(person, 'DestroyUserFamilyDuty', { input: { userFamilyDutyId } }),
  ],
  chat: (person: string, _?: string) => [
    () => chatOf(person),
    () => editMessage(...chatOf(person), 'X'),
    () => deleteMessage(...chatOf(person)),
  ],
};

test.each<[string, string, string, () => void]>([
  //                      profile photo folder event series chat
  ['Mum', 'made the family', 'scd scd scd scd scd scd', () => {}],
  ['Stranger', 'knows nobody', '--- --- --- --- --- ---', () => {}],
  ['Dad', 'accepted her invitation', 'sc- sc- sc- scd scd s--', () => accept('Dad', 'Mum', ids.home)],
  [
    'Dad',
    'comes back to the child that he has added',
    'sc- sc- sc- scd scd s--',
    () => {
      accept('Dad', 'Mum', ids.home);
      const mia = addProfile('Dad', 'Mia', [ids.home]);
      remove('Dad', ids.home);
      expect([rights('Dad', 'profile', mia), rights('Dad', 'photo')]).toEqual(['---', '---']);
      addPhoto('Dad');
      accept('Dad', 'Mum', ids.home);
      expect(rights('Dad', 'profile', mia)).toBe('scd');
    },
  ],
  [
    'Grandma',
    'came for a trip, which is over',
    'sc- sc- --- --- --- ---',
    () => {
      accept('Grandma', 'Mum', ids.trip);
      ask('Mum', 'EditDiscussion', {
        input: { discussionId: ids.trip, discussionInput: { archived: true } },
      });
    },
  ],
  [
    'Sitter',
    'was taken out, and shares folders of her own with the child and a friend',
    '--- --- --- --- --- ---',
    () => {
      accept('Sitter', 'Mum', ids.home);
      const { id: discussionId } = addFolder('Sitter', 'Diary', [ids.leo]);
      accept('Friend', 'Sitter', ids.home);
      remove('Mum', ids.home, 'Sitter');
      const { note } = ask('Sitter', 'CreateNote', { input: { input: { discussionId } } }).createNote;
      expect(note.users).toMatchObject([{ id: 'Sitter' }]);
    },
  ],
  [
    'Sitter',
    'was taken out before Mum inherited a folder with her',
    '--- --- --- --- --- ---',
    () => {
      accept('Dad', 'Mum', ids.home);
      accept('Sitter', 'Mum', ids.trip);
      const neighbours = addFolder('Dad', 'Neighbours', ['Mum', 'Sitter']);
      remove('Mum', ids.trip, 'Sitter');
      remove('Dad', neighbours.id);
    },
  ],
  [
    'Sitter',
    'was taken out before Mum inherited folders with her from a deleted account',
    '--- --- --- --- --- ---',
    () => {
      accept('Dad', 'Mum', ids.home);
      accept('Sitter', 'Mum', ids.trip);
      for (const name of ['Neighbours', 'Street party']) addFolder('Dad', name, ['Mum', 'Sitter']);
      remove('Mum', ids.trip, 'Sitter');
      ask('Dad', 'DeleteAccount', { input: {} });
    },
  ],
  [
    'Sitter',
    'was taken out, and shares a folder with the heir of Mum',
    '--- --- --- --- --- ---',
    () => {
      accept('Dad', 'Mum', ids.home);
      accept('Sitter', 'Mum', ids.trip);
      addFolder('Dad', 'Neighbours', ['Sitter']);
      remove('Mum', ids.trip, 'Sitter');
      ask('Mum', 'DeleteAccount', { input: {} });
    },
  ],
  [
    'Teen',
    'belonged to the family when Mum inherited a folder with them',
    'sc- sc- --- --- --- ---',
    () => {
      accept('Dad', 'Mum', ids.home);
      accept('Teen', 'Mum', ids.trip);
      const garage = addFolder('Dad', 'Garage', ['Mum', 'Teen']);
      remove('Dad', garage.id);
      remove('Mum', ids.trip, 'Teen');
    },
  ],
  [
    'Sitter',
    'stays in a folder that Mum has left',
    's-- --- scd scd scd s--',
    () => {
      accept('Sitter', 'Mum', ids.home);
      accept('Dad', 'Mum', ids.home, ids.trip);
      remove('Mum', ids.home);
    },
  ],
  [
    'Friend',
    'was invited by the sitter',
    's-- --- sc- scd scd s--',
    () => {
      accept('Sitter', 'Mum', ids.home);
      accept('Friend', 'Sitter', ids.home);
    },
  ],
  [
    'Teen',
    'moved out',
    '--- --- --- --- --- ---',
    () => {
      accept('Teen', 'Mum', ids.home);
      const own = addPhoto('Teen');
      expect(rights('Teen', 'photo', own)).toBe('scd');
      remove('Teen', ids.home);
      expect(rights('Teen', 'photo', own)).toBe('---');
    },
  ],
  [
    'Aunt',
    'has a family of her own',
    'sc- sc- --- --- --- ---',
    () => {
      const [mia, photo] = [addProfile('Aunt', 'Mia', []), addPhoto('Aunt')];
      accept('Aunt', 'Mum', ids.trip);
      expect([rights('Aunt', 'profile', mia), rights('Aunt', 'photo', photo)]).toEqual(['scd', 'scd']);
      expect(rights('Mum', 'photo', photo)).toBe('---');
    },
  ],
  [
    'Aunt',
    'was invited to a trip before she had a child of her own',
    '--- --- --- --- --- ---',
    () => {
      accept('Aunt', 'Mum', ids.trip);
      const mia = addProfile('Aunt', 'Mia', [addFolder('Aunt', 'Home').id]);
      remove('Aunt', ids.trip);
      expect([rights('Aunt', 'profile', mia), rights('Mum', 'profile', mia)]).toEqual(['scd', '---']);
    },
  ],
])('%s, who %s, may see, change, delete: %s', (person, _, expected, story) => {
  story();
  const things = ['profile', 'photo', 'folder', 'event', 'series', 'chat'] as const;
  expect(things.map((thing) => rights(person, thing)).join(' ')).toBe(expected);
});

test('Who would be lost with a folder is taken out of it only after a question', () => {
  const mia = addProfile('Mum', 'Mia', [ids.trip]);
  accept('Dad', 'Mum', ids.home, ids.trip);
  const own = addFolder('Dad', 'Garage', ['Mum']);
  const take = (person: string, discussionId: string, id: string) =>
    ask(person, 'DestroyUserDiscussion', { input: { discussionId, userIds: [id], unlessLost: true } });
  take('Mum', ids.trip, mia);
  take('Mum', ids.trip, 'Dad');
  expect(() => take('Mum', ids.home, 'Dad')).toThrow('Dad is no longer in your family');
  expect(rights('Dad', 'folder')).toBe('sc-');
  remove('Mum', ids.home, 'Dad');
  expect(() => take('Dad', own.id, 'Mum')).toThrow('the last folder that you share with Mum');
});

test('Whoever may not delete something reads who can; the family has the name that its maker gives it', () => {
  accept('Dad', 'Mum', ids.home);
  accept('Grandma', 'Mum', ids.trip);
  const photo = addPhoto('Dad');
  const destroy = () => ask('Grandma', 'DestroyPhoto', { input: { id: photo } });
  expect(destroy).toThrow('Only Dad or Mum can delete this photo.');
  remove('Dad', ids.home);
  expect(destroy).toThrow('Only Mum can delete this photo.');
  ask('Mum', 'EditUser', { input: { user: { appSetting: { foldersHeaderTitle: 'The Oaks' } } } });
  expect(ask('Grandma', 'CurrentUser').currentUser).toMatchObject({
    currentFamily: { name: "Mum's Household" },
    appSetting: { foldersHeaderTitle: 'The Oaks' },
  });
});

test('With a deleted account the family goes on around whoever shared most with it', () => {
  accept('Grandma', 'Mum', ids.trip);
  accept('Dad', 'Mum', ids.home, ids.trip);
  accept('Teen', 'Mum', ids.home);
  ask('Mum', 'DeleteAccount', { input: {} });
  const rightsOf = (person: string) => [rights(person, 'profile'), rights(person, 'photo')];
  expect(rightsOf('Dad')).toEqual(['scd', 'scd']);
  expect(rightsOf('Teen')).toEqual(['sc-', 'sc-']);
  expect(rightsOf('Grandma')).toEqual(['sc-', 'sc-']);
  ask('Dad', 'DeleteAccount', { input: {} });
  ask('Teen', 'DeleteAccount', { input: {} });
  ask('Grandma', 'DeleteAccount', { input: {} });
  const { store } = home;
  expect([store.table('photos').size, store.table('people').get(ids.leo)]).toEqual([0, undefined]);
});

test('A picture that somebody has sent of a child outlives what else they show with it', () => {
  accept('Sitter', 'Mum', ids.home);
  const { id, key } = sendPicture('Sitter', false);
  const avatarUrl = `http://localhost/${key}`;
  ask('Sitter', 'EditProfileUser', { input: { profileUserId: ids.leo, profileUserInput: { avatarUrl } } });
  remove('Mum', ids.home, 'Sitter');
  const doll = addProfile('Sitter', 'Doll', []);
  ask('Sitter', 'EditProfileUser', { input: { profileUserId: doll, profileUserInput: { avatarUrl } } });
  ask('Sitter', 'DeleteProfileUser', { input: { profileUserId: doll } });
  expect(home.store.table('uploads').get(id)?.stored).toBe(true);
});
