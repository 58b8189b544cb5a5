import { AttendeeStatusEnum } from '@/graphql/operations.generated';
import { type AttendeeCandidate, sortCandidates } from '../attendees/candidates';
import type { EventRecord } from '../record/eventRecord';

type ExternalAttendee = NonNullable<EventRecord['externalAttendees']>[number];

/** Somebody who was asked to come, with the answer. */
export interface Guest extends AttendeeCandidate {
  status: AttendeeStatusEnum;
  /** Another time that the person would like, and a note. */
  counterHumanized?: string | null;
  responseComment?: string | null;
}

const { accepted, tentative, declined, waiting, needs_action } = AttendeeStatusEnum;
const STATUSES = [accepted, tentative, declined, waiting, needs_action];

export const hasAnswerToRead = ({ counterHumanized, responseComment }: Guest): boolean =>
  Boolean(counterHumanized || responseComment);

const toGuest = (attendee: ExternalAttendee): Guest => ({
  ...attendee,
  status: attendee.status ?? needs_action,
  isExternal: true,
});

/** The people of an event in the order of their answers; those of the family come. */
export function peopleOfEvent({ collaborators, externalAttendees }: EventRecord): Guest[] {
  const members = sortCandidates(collaborators ?? [], undefined).map((person) => ({
    ...person,
    status: accepted,
  }));
  const guests = (externalAttendees ?? []).map(toGuest);
  return [
    ...members,
    ...STATUSES.flatMap((status) =>
      sortCandidates(
        guests.filter((guest) => guest.status === status),
        undefined,
      ),
    ),
  ] as Guest[];
}

interface AnswerCount {
  label: string;
  status: AttendeeStatusEnum;
  count: number;
  /** Somebody wrote something with this answer. */
  unread: boolean;
}

/** How many said what. Only "Yes" is shown without anybody; who hasn't answered counts nowhere. */
export function countAnswers(people: readonly Guest[]): AnswerCount[] {
  const labels = [
    ['Yes', accepted],
    ['Maybe', tentative],
    ['No', declined],
    ['Waiting', waiting],
  ] as const;
  return labels
    .map(([label, status]) => {
      const group = people.filter((person) => person.status === status);
      return { label, status, count: group.length, unread: group.some(hasAnswerToRead) };
    })
    .filter(({ count, status }) => count > 0 || status === accepted);
}
