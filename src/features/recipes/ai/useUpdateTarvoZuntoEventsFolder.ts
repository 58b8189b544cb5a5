import { useEditUserMutation } from '@/graphql/operations.generated';

/** Chooses where the assistant puts events that come by mail. */
export function useUpdateTarvoZuntoEventsFolder() {
  const [editUser] = useEditUserMutation();
  return {
    setTarvoZuntoEventsFolder: (defaultTarvoZuntoDiscussionId: string) =>
      editUser({ variables: { input: { user: { appSetting: { defaultTarvoZuntoDiscussionId } } } } }),
  };
}
