import { resetOrder } from '@/design/dragLists/positions';
import type { SectionDataFragment } from '@/graphql/operations.generated';
import { isSectionEntry, type SectionEntry } from './grouping';

type Positions = Readonly<Record<string, number>>;

export const sortByPositions = <Entry extends { key: string }>(
  entries: readonly Entry[],
  positions: Positions,
) => [...entries].sort((one, other) => (positions[one.key] ?? 0) - (positions[other.key] ?? 0));

/** What a dropped item means: the section it now belongs to, its index there and what stands above it. */
export function readItemDrop<Item extends { key: string }>(
  entries: readonly (Item | SectionEntry)[],
  positions: Positions,
  key: string,
  /** Whether the server would show an item in the list: it places others among those. */
  isShown: (item: Item) => boolean = () => true,
) {
  const sorted = sortByPositions(entries, positions);
  const isItem = (entry: Item | SectionEntry): entry is Item => !isSectionEntry(entry);
  const above = sorted
    .slice(
      0,
      sorted.findIndex((entry) => entry.key === key),
    )
    .filter((entry) => !isItem(entry) || isShown(entry))
    .toReversed();
  const header = above.find(isSectionEntry);
  return {
    sectionId: header?.section.id ?? null,
    indexInSection: header ? above.indexOf(header) : above.length,
    itemAbove: above.find(isItem),
    reorderedItems: sorted.filter(isItem),
  };
}

/** All sections in the order of the headers on screen. Those that have none there stay behind their neighbour. */
export function readSectionDrop(
  entries: readonly { key: string }[],
  positions: Positions,
  sections: readonly SectionDataFragment[],
): SectionDataFragment[] {
  const shown = sortByPositions(entries, positions).filter(isSectionEntry);
  const ids = resetOrder(
    sections.map(({ id }) => id),
    shown.map(({ section }) => section.id),
  );
  return ids.map((id, position) => ({ ...sections.find((section) => section.id === id)!, position }));
}
