import { useEditSectionMutation } from '@/graphql/operations.generated';
import { changeSections } from './useAddSection';

/** Renames a section or gives it another position. */
export function useEditSection() {
  const [editSection] = useEditSectionMutation();
  return {
    /** `fromIndex`, its place before a drag, also moves it among the cached sections. */
    handleEditSection: (
      id: string,
      name: string,
      position: number | null,
      listId: string,
      fromIndex?: number,
    ) =>
      editSection({
        variables: { input: { id, name, position } },
        update(cache, { data }) {
          const section = data?.editSection?.section;
          if (!section || fromIndex === undefined) return;
          changeSections(cache, listId, (sections) =>
            sections.toSpliced(fromIndex, 1).toSpliced(position ?? sections.length, 0, section),
          );
        },
      }),
  };
}
