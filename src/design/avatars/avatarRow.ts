export interface AvatarPerson {
  id?: string | null | undefined;
  firstName?: string | null | undefined;
  avatarUrl?: string | null | undefined;
}

export const OVERFLOW_ID = 'overflowCount';

/** Who gets an avatar: at most `maxLength`, the last of them a bubble with the number of those left out. */
export function avatarRow(users: readonly AvatarPerson[], maxLength: number): readonly AvatarPerson[] {
  const overflow = users.length === maxLength ? 0 : users.length - (maxLength - 1);
  const shown =
    overflow > 0 ? [...users.slice(0, maxLength - 1), { id: OVERFLOW_ID, firstName: `+${overflow}` }] : users;
  return shown.filter(({ id }) => id);
}

export const areSamePeople = (some: readonly AvatarPerson[] = [], others: readonly AvatarPerson[] = []) =>
  some === others ||
  (some.length === others.length &&
    some.every(({ id, firstName, avatarUrl }, index) => {
      const other = others[index];
      return id === other?.id && firstName === other?.firstName && avatarUrl === other?.avatarUrl;
    }));
