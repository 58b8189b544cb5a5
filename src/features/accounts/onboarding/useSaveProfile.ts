import { surely } from '@/core/data/surely';
import {
  type OnboardingAuthenticatedUserInfoFragment,
  useCreateFamilyMutation,
  useEditUserMutation,
} from '@/graphql/operations.generated';
import { fromFormValues, type ProfileSetupValues } from './profileSetupValues';

/** Saves who the user is, and gives a household to whoever has none. */
export function useSaveProfile(user: OnboardingAuthenticatedUserInfoFragment) {
  const [editUser] = useEditUserMutation();
  const [createFamily] = useCreateFamilyMutation();

  return async (values: ProfileSetupValues): Promise<void> => {
    const { data } = await surely(() =>
      editUser({
        variables: { input: { user: fromFormValues(values) } },
        // From now on the names are the user's own, also after a restart.
        update: (cache) =>
          cache.modify({
            id: cache.identify({ ...user }),
            fields: { signedUpWithMissingFirstName: () => false, signedUpWithMissingLastName: () => false },
          }),
      }),
    );
    const saved = data?.editUser?.user ?? user;
    if (saved.currentFamily?.id) return;
    const input = { name: `${values.lastName} Household` };
    await surely(() => createFamily({ variables: { input: { input } } }));
  };
}
