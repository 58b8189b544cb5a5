interface Named {
  firstName: string | null;
}

export const sortByFirstName = (one: Named, other: Named): number =>
  (one.firstName ?? '').localeCompare(other.firstName ?? '');
