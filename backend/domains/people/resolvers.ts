import { randomUUID } from 'node:crypto';
import { folderIdsOf, isOwnProfile, peopleAround, visibleFolder } from '../../access.ts';
import { familiesOf, relativesIn } from '../../belonging.ts';
import type { Context } from '../../context.ts';
import { reachable } from '../../files/files.ts';
import { page } from '../../graphql/connection.ts';
import type { Person } from '../../records.ts';
import { changeOnce, once } from '../../tries.ts';
import type { Resolvers } from '../../types.generated.ts';
import { reminderOf, toSort } from '../folders/discussion.ts';
import { commonFirst, foldersOf } from '../folders/folders.ts';
import { mealReminders } from '../recipes/reminders.ts';
import { deleteAccount, editAccount } from './accounts.ts';
import { confirmCode, sendCode } from './confirmationCodes.ts';
import { createFamily } from './families.ts';
import { answerInvite, createInvite, findInvite, invitedFolders, inviteStatus } from './invites.ts';
import { createProfile, deleteProfile, editProfile, setFolders } from './profiles.ts';

const byId = ({ id }: { id: string }) => id;
const activeFolders = (context: Context) => foldersOf(context, { states: ['active'] });
const avatarUrl = (person: Person, _: unknown, context: Context) => reachable(context, person.avatarUrl);
const familyTitle = (context: Context, person: Person) =>
  context.store
    .table('people')
    .getAll(familiesOf(context, person).map(({ makerId }) => makerId))
    .find((maker) => maker.foldersHeaderTitle)?.foldersHeaderTitle;
const findProfile = (context: Context, id: string) =>
  isOwnProfile(context, id) ? context.store.table('people').get(id) : undefined;
const pushSetting = ({ id, pushNotificationSetting }: Person) => ({ id, ...pushNotificationSetting });

export const people = {
  Query: {
    currentUser: (_, __, { viewer }) => viewer,
    // Callers don't ask for further pages, so one holds everybody.
    allDiscussionUsers: (_, args, context) => page(peopleAround(context, context.viewer), args, byId, null),
    allConnectedUsers: (_, args, context) =>
      page(peopleAround(context, context.viewer).slice(1), args, byId, null),
    discussionUser: (_, { id }, context) =>
      peopleAround(context, context.viewer).find((person) => person.id === id),
    inviteToken: (_, { token }, context) => findInvite(context, token),
  },

  Mutation: {
    editUser: (_, { input: { user } }, context) => ({
      // Nothing remembers a password but the account that it opens.
      user: user.password
        ? editAccount(context, user)
        : changeOnce(context, user, ({ store }, id) => store.table('people').get(id), editAccount),
    }),
    sendConfirmationCode: (_, { input }, context) => {
      if (input.codeType !== 'Email') throw new Error('Codes are sent by email only.');
      sendCode(context);
      return { success: true };
    },
    confirmConfirmationCode: (_, { input }, context) => {
      const { emailConfirmed } = confirmCode(context, input.code);
      return { user: { emailConfirmed, phoneNumber: { confirmed: false } } };
    },
    destroyUser: (_, __, context) => {
      deleteAccount(context);
      return { userId: context.viewer.id };
    },
    editPushNotificationSetting: (_, { input }, { store, viewer, knownBefore }) => {
      const pushNotificationSetting = { ...viewer.pushNotificationSetting };
      // Another device of the same person may have switched the others.
      for (const [name, value] of Object.entries(input.pushNotificationSetting))
        if (value != null && value !== knownBefore?.[name]) pushNotificationSetting[name] = value;
      const person = store.table('people').update(viewer.id, { pushNotificationSetting });
      return { pushNotificationSetting: pushSetting(person) };
    },
    createProfileUser: (_, { input: { profileUserInput, ...request } }, context) => ({
      profileUser: once(
        context,
        { ...request, ...profileUserInput },
        {
          make: () => createProfile(context, { ...request, profileUserInput }),
          find: findProfile,
          change(since, { id }, { discussionIds, ...changes }) {
            editProfile(since, id, changes);
            if (discussionIds) setFolders(since, id, discussionIds);
          },
        },
      ),
    }),
    editProfileUser: (_, { input }, context) => ({
      profileUser: changeOnce(context, input.profileUserInput, findProfile, (since, changes) =>
        editProfile(since, input.profileUserId, changes),
      ),
    }),
    destroyProfileUser: (_, { input }, context) => {
      deleteProfile(context, input.profileUserId);
      return { profileUserId: input.profileUserId };
    },
    createFamily: (_, { input }, context) => ({ family: createFamily(context, input.input.name ?? null) }),
    createInviteToken: (_, { input }, context) => ({
      inviteToken: createInvite(context, input.discussionIds ?? []),
    }),
    editInviteToken: (_, { input }, context) => ({
      inviteToken: answerInvite(context, input.token, input.status),
    }),
    createDevice: (_, { input: { pushToken } }, { store, viewer }) => {
      const devices = store.table('devices');
      // A phone belongs to whoever signed in on it last.
      const before = devices.where('pushToken', pushToken)[0];
      const device = devices.put({ id: before?.id ?? randomUUID(), personId: viewer.id, pushToken });
      return { device: { ...device, validPushToken: /^Expo(nent)?PushToken\[.+\]$/.test(pushToken) } };
    },
  },

  User: {
    avatarUrl,
    profileOnly: ({ email }) => email === null,
    sharedDiscussions: ({ id }, _, context) => {
      const theirs = folderIdsOf(context, id);
      return activeFolders(context).filter((folder) => theirs.has(folder.id));
    },
  },

  CollaboratingUser: { avatarUrl },

  AuthenticatedUser: {
    avatarUrl,
    signedUpWithMissingFirstName: ({ firstName }) => !firstName,
    signedUpWithMissingLastName: ({ lastName }) => !lastName,
    discussions: (_, __, context) => commonFirst(context, activeFolders(context)),
    employee: ({ employee = false }) => ({ enabled: employee }),
    featureFlag: ({ featureFlag = false }) => featureFlag,
    currentFamily: (person, _, context) => familiesOf(context, person)[0],
    pushNotificationSetting: pushSetting,
    planPermissions: () => [],
    customSort: ({ id, todoSort }, _, context) => toSort(context, id, todoSort),
    // Nothing for those who have never said what they eat: they are shown what it is good for.
    mealPlanPreferences: (_, __, context) => {
      const preferences = activeFolders(context).flatMap((discussion) =>
        context.store
          .table('lists')
          .where('folderId', discussion.id)
          .flatMap((list) => (list.preference ? [{ ...list.preference, list, discussion }] : [])),
      );
      return preferences.length > 0 ? preferences : null;
    },
    appSetting: (person, _, context) => ({
      id: person.id,
      foldersHeaderTitle: person.foldersHeaderTitle ?? familyTitle(context, person),
      defaultTarvoZuntoDiscussion: activeFolders(context).find(
        ({ id }) => id === person.defaultTarvoZuntoDiscussionId,
      ),
    }),
    reminders({ id, pushNotificationSetting: wanted }, _, context) {
      const folders = wanted.discussionReminders === false ? [] : activeFolders(context);
      return [
        ...folders
          .filter(({ reminder }) => reminder?.userIds.includes(id))
          .flatMap((folder) => reminderOf(context, folder) ?? []),
        ...(wanted.listReminders === false ? [] : mealReminders(context)),
      ];
    },
  },

  Family: {
    users: (family, _, context) => relativesIn(context, family),
  },

  InviteToken: {
    url: ({ token }, _, { linkUrl }) => `${linkUrl}/invite?token=${token}`,
    status: (invite, _, context) => inviteStatus(context, invite),
    sender: ({ senderId }, _, { store }) => store.table('people').get(senderId),
    discussions: (invite, _, context) => {
      const isOpen = inviteStatus(context, invite) === 'pending';
      const folders = invitedFolders(context, invite).filter(
        ({ id }) => isOpen || visibleFolder(context, id),
      );
      return page(folders, {}, byId, null);
    },
  },
} satisfies Resolvers;
