import { useFamilyProfilesQuery } from '@/graphql/operations.generated';

/** The children and pets of the user's family, for whom all of it decides. */
export function useFamilyProfileIds(): readonly string[] {
  const { data } = useFamilyProfilesQuery();
  const members = data?.currentUser?.currentFamily?.users ?? [];
  return members.filter(({ profileOnly }) => profileOnly).map(({ id }) => id);
}
