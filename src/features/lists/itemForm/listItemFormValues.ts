import { object, string } from 'yup';
import type {
  ListItemDataForFormFragment,
  ListTypeEnum,
  SectionDataFragment,
  TaskInput,
} from '@/graphql/operations.generated';

export const listItemRules = object({ name: string().required() });

export function toListItemFormValues(
  { name, status, description, numberOf, measurement, sectionId }: ListItemDataForFormFragment,
  sections: readonly Pick<SectionDataFragment, 'id' | 'name'>[],
) {
  const section = sections.find(({ id }) => id === sectionId);
  return {
    name: name ?? '',
    status,
    // As their fields leave them when they are emptied.
    description: description ?? '',
    numberOf: numberOf ?? '',
    measurement,
    sectionName: section?.name ?? null,
    sectionId: section?.id ?? null,
  };
}

export type ListItemFormValues = ReturnType<typeof toListItemFormValues>;

/** The category of a shopping list's item goes by its name: the list may not have it yet. */
export function toTaskInput(
  { sectionId, sectionName, ...changed }: ListItemFormValues,
  listType: ListTypeEnum,
): TaskInput {
  return listType === 'ShoppingList' ? { ...changed, sectionName } : { ...changed, sectionId };
}
