import type { ColorName } from '@/design/theme/styleInputs';

/** What can be done with somebody in the list of a folder's people. */
export type MemberKind = 'owner' | 'leave' | 'add' | 'remove' | 'none';

interface Question {
  userId: string;
  currentUserId: string | undefined;
  /** None for a folder that is still to be made. */
  ownerId: string | undefined;
  memberIds: readonly string[];
  hasFolder: boolean;
  /** Chosen for the folder that is still to be made. */
  isSelected: boolean;
  /** A child or a pet of the user's own family. */
  isFamilyProfile?: boolean;
}

export function memberKind(question: Question): MemberKind {
  const { userId, currentUserId, ownerId, memberIds, hasFolder, isSelected, isFamilyProfile } = question;
  const isMe = userId === currentUserId;
  if (userId === ownerId || (isMe && !hasFolder)) return 'owner';
  if (isMe) return 'leave';
  if ((hasFolder || !isSelected) && !memberIds.includes(userId)) return 'add';
  return ownerId === currentUserId || !hasFolder || isFamilyProfile ? 'remove' : 'none';
}

interface Look {
  label: string;
  busyLabel: string;
  color: ColorName;
}

export const memberLooks: Readonly<Record<MemberKind, Look>> = {
  owner: { label: 'Owner', busyLabel: 'Owner', color: 'ctaPrimaryText' },
  leave: { label: 'Leave', busyLabel: 'Leaving...', color: 'pinkRed' },
  add: { label: 'Add', busyLabel: 'Adding...', color: 'ctaPrimaryButton' },
  remove: { label: 'Remove', busyLabel: 'Removing...', color: 'pinkRed' },
  none: { label: '', busyLabel: '', color: 'ctaPrimaryText' },
};
