import { sendError } from '@/core/reporting/crashReporter';
import {
  type CreateInviteTokenInput,
  type InviteTokenInfoFragment,
  useCreateInviteTokenMutation,
} from '@/graphql/operations.generated';

export function useCreateInviteLink() {
  const [createInviteToken] = useCreateInviteTokenMutation();
  const createInviteLink = async (
    input: CreateInviteTokenInput,
  ): Promise<InviteTokenInfoFragment | undefined> => {
    try {
      const { data } = await createInviteToken({ variables: { input } });
      return data?.createInviteToken?.inviteToken ?? undefined;
    } catch (error) {
      sendError(error);
      return undefined;
    }
  };
  return { createInviteLink };
}
