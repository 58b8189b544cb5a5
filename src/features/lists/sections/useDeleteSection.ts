import { deleteHere } from '@/core/data/deleteHere';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { type SectionDataFragment, useDestroySectionMutation } from '@/graphql/operations.generated';

const { subtitle, escapeText } = formatDestructiveActionCopy('delete this section');

export function useDeleteSection() {
  const [destroySection] = useDestroySectionMutation();
  const sayNotSaved = useNotSavedNotice();
  return {
    subtitle,
    actions(section?: Pick<SectionDataFragment, 'id' | 'name'>): OptionItemProps[] {
      if (!section) return [];
      const { id, name } = section;
      const destroy = (deleteTasks: boolean) => () =>
        deleteHere(id, () => destroySection({ variables: { input: { id, deleteTasks } } })).catch(
          sayNotSaved,
        );
      return [
        { title: `Yes, delete only ${name} section title`, color: 'red', onPress: destroy(false) },
        {
          title: `Yes, delete ${name} section and all associated tasks`,
          color: 'red',
          onPress: destroy(true),
        },
        { title: escapeText },
      ];
    },
  };
}
