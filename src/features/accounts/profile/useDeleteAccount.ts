import { isStillThere, useCurrentUser } from '@/core/data/useCurrentUser';
import { sendError } from '@/core/reporting/crashReporter';
import { leaveForGood } from '@/core/session/logout';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useDeleteAccountMutation } from '@/graphql/operations.generated';

const texts = formatDestructiveActionCopy('delete your account', 'delete my account permanently');

/** What the last question before a deletion says, and its answers. */
export function useDeleteAccount() {
  const [deleteAccount] = useDeleteAccountMutation();
  const { currentUser } = useCurrentUser();
  const handleDeleteAccount = async () => {
    try {
      const variables = { input: { clientMutationId: currentUser?.id } };
      await leaveForGood(() => deleteAccount({ variables }), isStillThere);
    } catch (error) {
      sendError(error);
    }
  };
  const deleteAccountActions: OptionItemProps[] = [
    { title: texts.confirmText, color: 'red', onPress: () => void handleDeleteAccount() },
    { title: texts.escapeText },
  ];
  return { deleteAccountSubtitle: texts.subtitle, deleteAccountActions };
}
