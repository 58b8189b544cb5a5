import { type SectionDataFragment, useEditSectionMutation } from '@/graphql/operations.generated';
import { changeOpenList } from '../data/openList';

/** Moves a section of the list on screen, which shows it before the server answers. */
export function useEditListSection() {
  const [editSection] = useEditSectionMutation();
  return (
    section: SectionDataFragment,
    listId: string,
    /** All sections in their new order. */
    order?: readonly SectionDataFragment[],
  ) => {
    const { id, position } = section;
    return editSection({
      variables: { input: { id, position } },
      optimisticResponse: { editSection: null },
      update: (cache) =>
        changeOpenList(cache, listId, (list) => ({
          ...list,
          sections: [...(order ?? (list.sections ?? []).map((other) => (other.id === id ? section : other)))],
        })),
    });
  };
}
