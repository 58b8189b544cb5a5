import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroySectionMutation } from '@/graphql/operations.generated';

const { subtitle, confirmText, escapeText } = formatDestructiveActionCopy(
  'delete this category',
  'delete this category and all associated recipes',
);

/** Asks before a category goes with its recipes. */
export function useConfirmDeleteCategory() {
  const [Menu, show, hide] = useOptionsMenu('modal');
  const [destroySection] = useDestroySectionMutation();
  const sayNotSaved = useNotSavedNotice();

  const destroy = (id: string) =>
    deleteHere(id, () =>
      destroySection({
        variables: { input: { id, deleteTasks: true } },
        update: (cache) => evictRecord(cache, { __typename: 'Section', id }),
      }),
    ).catch(sayNotSaved);
  const ask = (id: string) =>
    show({
      subtitle,
      options: [{ title: confirmText, color: 'red', onPress: () => destroy(id) }, { title: escapeText }],
    });
  return [Menu, ask, hide] as const;
}
