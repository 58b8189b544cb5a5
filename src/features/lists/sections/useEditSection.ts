import { useEditSectionMutation } from '@/graphql/operations.generated';
import { changeSections } from './useAddSection';

/** Renames a section or gives it another position. */
export function useEditSection() {
  const [editSection] = useEditSectionMutation();
  return {
    /** `isMoved`: it has been dragged, and takes its new place among the cached sections too. */
    handleEditSection: (id: string, name: string, position: number | null, listId: string, isMoved = false) =>
      editSection({
        variables: { input: { id, name, position } },
        update(cache, { data }) {
          const section = data?.editSection?.section;
          if (!section || !isMoved) return;
          changeSections(cache, listId, (sections) =>
            sections.filter((other) => other.id !== id).toSpliced(position ?? sections.length, 0, section),
          );
        },
      }),
  };
}
