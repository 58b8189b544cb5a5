import { trimTitle } from '@/core/dates/trimTitle';
import { isSectionEntry, type SectionEntry } from '../data/grouping';

interface NamedItem {
  key: string;
  emoji?: string | null | undefined;
  name?: string | null | undefined;
}

/** A grouped list as a text to send to somebody. */
export const translateGroupedTasksToShareableText = (
  entries: readonly (NamedItem | SectionEntry)[],
): string =>
  entries
    .map((entry) =>
      isSectionEntry(entry)
        ? `\n-- ${entry.section.name} --`
        : `•${trimTitle('emoji' in entry ? entry.emoji : null, 'name' in entry ? entry.name : null)}`,
    )
    .join('\n');
