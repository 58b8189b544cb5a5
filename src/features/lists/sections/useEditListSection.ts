import { emitEvent } from '@/core/state/eventBus';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { groupListItemsBySection } from '@/features/lists/data/grouping';
import type { ListRecord } from '@/features/lists/data/listRecord';
import { changeOpenList, openListVariables } from '@/features/lists/data/openList';
import {
  ListDocument,
  type ListQuery,
  type SectionDataFragment,
  useEditSectionMutation,
} from '@/graphql/operations.generated';

/** Moves a section of the list on screen, which shows it before the server answers. */
export function useEditListSection() {
  const [editSection] = useEditSectionMutation();
  return (
    section: SectionDataFragment,
    listId: string,
    listKey: string,
    /** All sections in their new order. */
    sections?: readonly SectionDataFragment[],
  ) => {
    showSections(listId, listKey, section, sections);
    const { id, name, position } = section;
    return changeOpenList(listId, () => editSection({ variables: { input: { id, name, position } } }));
  };
}

function showSections(
  listId: string,
  listKey: string,
  section: SectionDataFragment,
  order: readonly SectionDataFragment[] | undefined,
): void {
  const client = reactiveApolloClient();
  const variables = openListVariables(listId);
  const list = client?.readQuery({ query: ListDocument, variables })?.list as ListRecord | null | undefined;
  if (!client || !list) return;
  const sections = order ?? (list.sections ?? []).map((other) => (other.id === section.id ? section : other));
  if (order) {
    const data = groupListItemsBySection(list.items?.nodes ?? [], order);
    emitEvent('forceUpdateDraggableFlatListPositions', { data, listKey });
  }
  client.writeQuery({
    query: ListDocument,
    variables,
    data: { list: { ...list, sections } } as ListQuery,
  });
}
