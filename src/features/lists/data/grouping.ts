import { SECTION_TITLE_PREFIX } from '@/core/config/constants';
import type { SectionDataFragment } from '@/graphql/operations.generated';

export interface SectionEntry {
  /** "section-title-" and the id of the section. */
  key: string;
  section: SectionDataFragment;
}

interface SectionedItem {
  key: string;
  sectionId?: string | null | undefined;
}

interface ScheduledItem extends SectionedItem {
  occurringOn?: string | null | undefined;
  originalOccurringOn?: string | null | undefined;
  startDate?: string | null | undefined;
}

const UNSCHEDULED = 'unscheduled';

export const isSectionKey = (key: string): boolean => key.startsWith(SECTION_TITLE_PREFIX);

export const isSectionEntry = (entry: { key: string }): entry is SectionEntry => isSectionKey(entry.key);

const header = (section: SectionDataFragment): SectionEntry => ({
  key: `${SECTION_TITLE_PREFIX}${section.id}`,
  section,
});

/** The items under the headers of their sections; first those that have none, or one that is unknown. */
export function groupListItemsBySection<Item extends SectionedItem>(
  items: readonly Item[],
  sections: readonly SectionDataFragment[] | null | undefined,
  showCheckedItems = false,
  omitEmptySections = false,
): (Item | SectionEntry)[] {
  if (!sections?.length) return [...items];
  const groups = new Map<string, (Item | SectionEntry)[]>();
  for (const section of sections) groups.set(section.id, [header(section)]);
  const unsectioned: Item[] = [];
  for (const item of items) (groups.get(item.sectionId ?? '') ?? unsectioned).push(item);
  const shown = sections.filter(
    ({ pendingCount, completedCount }) =>
      !omitEmptySections || (pendingCount ?? 0) + (showCheckedItems ? (completedCount ?? 0) : 0) > 0,
  );
  return [...unsectioned, ...shown.flatMap(({ id }) => groups.get(id) ?? [])];
}

/** The scheduled items in their order, then the others under a header of their own. */
export function groupListItemsByDueDate<Item extends ScheduledItem>(
  items: readonly Item[],
  unscheduledCount: number,
): (Item | SectionEntry)[] {
  const isScheduled = ({ occurringOn, originalOccurringOn, startDate }: Item) =>
    Boolean(occurringOn ?? originalOccurringOn ?? startDate);
  const section = {
    id: UNSCHEDULED,
    name: 'Unscheduled',
    position: 1,
    pendingCount: unscheduledCount,
    completedCount: 0,
    listItemsCount: null,
  };
  return [
    ...items.filter(isScheduled).map((item) => ({ ...item, sectionId: null })),
    header(section),
    ...items.filter((item) => !isScheduled(item)).map((item) => ({ ...item, sectionId: UNSCHEDULED })),
  ];
}
