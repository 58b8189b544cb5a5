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
  const told = all('messages').filter(({ personId }) => !personId);
  // The app names whoever makes a folder before the other members.
  const makers = new Map(all('tries').map(({ recordId, lists }) => [recordId, lists?.userIds?.[0]]));

  const placeIn = ({ id }: Old, personId: string): Old =>
    memberships.get(id)?.find((membership) => membership.personId === personId);

  /** The first moment at which somebody else may have left the folder to its owner; none for who has made it. */
  const inheritedAt = (folder: Old): string => {
    const { id, ownerId, createdAt } = folder;
    const cameLater = Date.parse(placeIn(folder, ownerId)?.joinedAt) - Date.parse(createdAt) > MINUTE;
    if (!cameLater && (makers.get(id) ?? ownerId) === ownerId) return '';
    return told.find(({ folderId, text }) => folderId === id && text.endsWith(' left'))?.sentAt ?? '';
  };

  const isBack = ({ id, firstName }: Old, hostId: string): boolean => {
    const removal = `${people.get(hostId).firstName} removed ${firstName}`;
    const farewells = told.filter(({ text }) => text === removal || text === `${firstName} left`);
    const shared = (folders.get(hostId) ?? []).filter((folder) => placeIn(folder, id));
    const wasOut = (folder: Old) =>
      [placeIn(folder, id).joinedAt, ...farewells.map(({ sentAt }) => sentAt)].every(
        (moment) => moment < inheritedAt(folder),
      );
    return farewells.some(({ text }) => text === removal) && shared.length > 0 && shared.every(wasOut);
  };

  for (const person of people.values()) {
    // With a deleted account its family went on around somebody else.
    if (person.hostIds.some((hostId: string) => !people.has(hostId))) continue;
    const hostIds = person.hostIds.filter((hostId: string) => !isBack(person, hostId));
    if (hostIds.length < person.hostIds.length) save('people', { ...person, hostIds });
  }
}
