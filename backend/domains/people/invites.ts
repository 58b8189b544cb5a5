import { randomUUID } from 'node:crypto';
import { membershipOf, openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Folder, Invite } from '../../records.ts';
import { randomToken } from '../../signIn/secrets.ts';
import { bySortOrder } from '../../storage/ordering.ts';
import type { InviteTokenStatusTypeEnum } from '../../types.generated.ts';
import { addMembers } from '../folders/members.ts';
import { joinFamily } from './families.ts';

const GOOD_HOURS = 72;

export function createInvite(context: Context, folderIds: readonly string[]): Invite {
  if (folderIds.length === 0) throw new Error('Please choose a folder to invite to.');
  return context.store.table('invites').put({
    id: randomUUID(),
    token: randomToken(),
    senderId: context.viewer.id,
    folderIds: folderIds.map((id) => openFolder(context, id).id),
    status: 'pending',
    createdAt: context.now().toISOString(),
  });
}

export function findInvite({ store }: Context, token: string): Invite {
  const [invite] = store.table('invites').where('token', token);
  if (!invite) throw new Error('Invite link is not valid.');
  return invite;
}

export function inviteStatus({ now }: Context, { status, createdAt }: Invite): InviteTokenStatusTypeEnum {
  const hours = (now().getTime() - Date.parse(createdAt)) / 3_600_000;
  return status === 'pending' && hours >= GOOD_HOURS ? 'expired' : status;
}

/** The folders that the invitation opens: those that its sender can still see, in the sender's order. */
export function invitedFolders({ store }: Context, { folderIds, senderId }: Invite): Folder[] {
  const places = store.table('memberships').where('personId', senderId).sort(bySortOrder);
  const open = places.map(({ folderId }) => folderId).filter((id) => folderIds.includes(id));
  return store.table('folders').getAll(open);
}

export function answerInvite(context: Context, token: string, status: InviteTokenStatusTypeEnum): Invite {
  const { store, viewer } = context;
  const invite = findInvite(context, token);
  if (status !== 'accepted' && status !== 'declined')
    throw new Error('An invite can only be accepted or declined.');
  if (invite.senderId === viewer.id) throw new Error('This invite is your own.');
  // They got no answer and try again.
  if (invite.answeredById === viewer.id && invite.status === status) return invite;
  if (inviteStatus(context, invite) !== 'pending')
    throw new Error('This invite link is no longer available.');
  const folders = invitedFolders(context, invite);
  const hasAll = folders.every(({ id }) => membershipOf(context, id));
  if (status === 'accepted') {
    if (folders.length === 0) throw new Error('The folders of this invite are gone.');
    // Each new folder comes first: what the sender had on top is added last.
    for (const folder of folders.toReversed()) addMembers(context, folder, [viewer.id]);
    const sender = store.table('people').get(invite.senderId);
    if (sender) joinFamily(context, sender);
  }
  // A link in the family's chat is for the one who isn't there yet, whoever else taps it first.
  if (hasAll) return invite;
  return store.table('invites').update(invite.id, { status, answeredById: viewer.id });
}
