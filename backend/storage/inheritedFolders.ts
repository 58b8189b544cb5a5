import { MINUTE } from '../dates/dates.ts';
import type { Old, OldRecords } from './oldRecords.ts';

/**
 * Whoever was taken out of a family used to come back into it when its maker inherited a folder with them. They are out
 * again where that is certain: nobody may lose a family that is theirs.
 */
export function keepOutWhoWasTakenOut({ all, save }: OldRecords): void {
  const people = new Map<string, Old>(all('people').map((person) => [person.id, person]));
  const folders = Map.groupBy(all('folders'), ({ ownerId }) => ownerId);
  const memberships = Map.groupBy(all('memberships'), ({ folderId }) => folderId);
  const messages = all('messages');
  const told = messages.filter(({ personId }) => !personId);
  const toldAs = Map.groupBy(told, ({ text }) => text);
  const leavings = Map.groupBy(
    told.filter(({ text }) => text.endsWith(' left')),
    ({ folderId }) => folderId,
  );
  // Chats tell of people by first names, which others may have as well.
  const deeds = [...messages, ...all('activities')];
  const traces = new Set(
    deeds.map(({ folderId, personId, actorId }) => `${folderId} ${personId ?? actorId}`),
  );
  const accepted = all('invites').filter(({ status }) => status === 'accepted');
  // The app names whoever makes a folder before the other members.
  const makers = new Map(all('tries').map(({ recordId, lists }) => [recordId, lists?.userIds?.[0]]));

  const placeIn = ({ id }: Old, personId: string): Old =>
    memberships.get(id)?.find((membership) => membership.personId === personId);

  /** The first moment at which somebody else may have left the folder to its owner; none for who has made it. */
  const inheritedAt = (folder: Old): string => {
    const { id, ownerId, createdAt } = folder;
    const cameLater = Date.parse(placeIn(folder, ownerId)?.joinedAt) - Date.parse(createdAt) > MINUTE;
    if (!cameLater && (makers.get(id) ?? ownerId) === ownerId) return '';
    return leavings.get(id)?.[0]?.sentAt ?? '';
  };

  const isBack = ({ id, firstName }: Old, hostId: string): boolean => {
    const removals = toldAs.get(`${people.get(hostId).firstName} removed ${firstName}`) ?? [];
    const removal = removals.findLast(({ folderId }) => traces.has(`${folderId} ${id}`));
    if (!removal) return false;
    const isInvitedAgain = accepted.some(
      ({ senderId, answeredById, createdAt }) =>
        senderId === hostId && answeredById === id && createdAt > removal.sentAt,
    );
    const farewells = [...removals, ...(toldAs.get(`${firstName} left`) ?? [])];
    const shared = (folders.get(hostId) ?? []).filter((folder) => placeIn(folder, id));
    const wasOut = (folder: Old) =>
      [placeIn(folder, id).joinedAt, ...farewells.map(({ sentAt }) => sentAt)].every(
        (moment) => moment < inheritedAt(folder),
      );
    return !isInvitedAgain && shared.length > 0 && shared.every(wasOut);
  };

  for (const person of people.values()) {
    // With a deleted account its family went on around somebody else.
    if (person.hostIds.some((hostId: string) => !people.has(hostId))) continue;
    const hostIds = person.hostIds.filter((hostId: string) => !isBack(person, hostId));
    if (hostIds.length < person.hostIds.length) save('people', { ...person, hostIds });
  }
}
