import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useGoBack } from '@/design/headers/useGoBack';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroyStackMutation } from '@/graphql/operations.generated';

const { subtitle, confirmText, escapeText } = formatDestructiveActionCopy(
  'delete this subfolder',
  'delete this subfolder and all items in it',
);

/** Gives the sheet to draw, and what asks with it whether a subfolder may go. */
export function useConfirmDeleteStack() {
  const [ConfirmSheet, show, hide] = useOptionsMenu();
  const [destroyStack] = useDestroyStackMutation();
  const goBack = useGoBack();
  const sayNotDeleted = useNotSavedNotice('Not deleted');

  const remove = async (stackId: string, name: string | null | undefined) => {
    try {
      await deleteHere(stackId, () =>
        destroyStack({
          variables: { input: { stackId } },
          update: (cache) => evictRecord(cache, { __typename: 'Stack', id: stackId }),
        }),
      );
    } catch (error) {
      sendError(error);
      sayNotDeleted(error);
      return;
    }
    Analytics.track('folders_delete_subfolder', { name });
    goBack();
  };
  const showConfirmDeleteStack = (stackId: string, name: string | null | undefined) =>
    show({
      subtitle,
      options: [
        { title: confirmText, color: 'red', onPress: () => void remove(stackId, name) },
        { title: escapeText },
      ],
    });
  return [ConfirmSheet, showConfirmDeleteStack, hide] as const;
}
