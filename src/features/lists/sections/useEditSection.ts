import { type EditSectionInput, useEditSectionMutation } from '@/graphql/operations.generated';
import { changeSections } from './useAddSection';

/** Renames a section, or gives it another position: it takes that among the cached sections too. */
export function useEditSection() {
  const [editSection] = useEditSectionMutation();
  return {
    handleEditSection: (id: string, change: Pick<EditSectionInput, 'name' | 'position'>, listId: string) =>
      editSection({
        variables: { input: { id, ...change } },
        update(cache, { data }) {
          const section = data?.editSection?.section;
          const { position } = change;
          if (!section || position == null) return;
          changeSections(cache, listId, (sections) =>
            sections.filter((other) => other.id !== id).toSpliced(position, 0, section),
          );
        },
      }),
  };
}
