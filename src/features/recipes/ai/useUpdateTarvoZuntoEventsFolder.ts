import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useEditUserMutation } from '@/graphql/operations.generated';

/** Chooses where the assistant puts events that come by mail. Nothing while it isn't known who chooses. */
export function useUpdateTarvoZuntoEventsFolder() {
  const { currentUser } = useCurrentUser();
  const [editUser] = useEditUserMutation();
  if (!currentUser) return { setTarvoZuntoEventsFolder: undefined };
  const { avatarUrl, firstName, lastName } = currentUser;
  return {
    setTarvoZuntoEventsFolder: (defaultTarvoZuntoDiscussionId: string) =>
      editUser({
        variables: {
          input: {
            user: {
              avatarUrl,
              firstName: firstName ?? '',
              lastName: lastName ?? '',
              appSetting: { defaultTarvoZuntoDiscussionId },
            },
          },
        },
      }),
  };
}
