import type { AttendeeStatusEnum } from '@/graphql/operations.generated';
import type { EventRecord } from '../record/eventRecord';

/** Somebody who can be invited: a person of the family, or an address outside. */
export interface AttendeeCandidate {
  /** The address of people outside. */
  id: string;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  avatarUrl?: string | null | undefined;
  email?: string | null | undefined;
  /** The answer to an invitation. */
  status?: AttendeeStatusEnum | null | undefined;
  isExternal?: boolean;
}

export const getSafeInviteDisplayName = ({
  firstName,
  lastName,
  email,
}: Omit<AttendeeCandidate, 'id'>): string => [firstName, lastName].filter(Boolean).join(' ') || email || '';

/** Nobody of the family is asked: they come. */
export const shownStatusOf = ({ status, isExternal }: AttendeeCandidate) =>
  status ?? (isExternal ? 'waiting' : 'accepted');

const outsider = (email: string): AttendeeCandidate => ({ id: email, email, isExternal: true });

interface Sources {
  event: EventRecord | undefined;
  members: readonly AttendeeCandidate[];
  /** Addresses: those invited to earlier events, those chosen now, and what is being typed. */
  emails: readonly string[];
}

/** Everybody who can be chosen, each once: what the event knows of somebody comes first. */
export function candidatesFor({ event, members, emails }: Sources): AttendeeCandidate[] {
  const invited = (event?.externalAttendees ?? []).flatMap(({ email, status }) =>
    email ? { ...outsider(email), status } : [],
  );
  const known = new Map<string, AttendeeCandidate>();
  for (const person of [...(event?.collaborators ?? []), ...invited, ...emails.map(outsider), ...members])
    if (!known.has(person.id)) known.set(person.id, person);
  return [...known.values()];
}

const compare = (one: string | null | undefined, other: string | null | undefined): number => {
  if (one === other || (!one && !other)) return 0;
  if (!one || !other) return one ? -1 : 1;
  return one < other ? -1 : 1;
};

/** The user, then by first name, then by address. */
export const sortCandidates = (
  people: readonly AttendeeCandidate[],
  userId: string | undefined,
): AttendeeCandidate[] =>
  [...people].sort(
    (a, b) =>
      Number(b.id === userId) - Number(a.id === userId) ||
      compare(a.firstName, b.firstName) ||
      compare(a.email, b.email),
  );

interface Folder {
  type?: string | null;
  users?: readonly { id: string }[] | null;
}

/** Whom an event keeps that moves to another folder: those who are in it, else everybody there. */
export function peopleInFolder({ type, users }: Folder, userIds: readonly string[]): string[] {
  const members = (users ?? []).map(({ id }) => id);
  const staying = members.filter((id) => userIds.includes(id));
  return type === 'PersonalDiscussion' || staying.length === 0 ? members : staying;
}
