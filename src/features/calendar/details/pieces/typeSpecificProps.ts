import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { Source, TaskStatus } from '@/graphql/operations.generated';
import { isCalendarEvent, isCalendarTask } from '../../items/calendarItem';

interface Folder {
  name: string | null;
  background: string | null;
}

interface TypeSpecificProps {
  nameTextDecoration: 'none' | 'line-through';
  discussion: { background: string; name: string; nameText: string; emoji: string };
  source: Source;
  /** Names one occurrence of a series. */
  instanceStart?: string | undefined;
}

function describe(folder?: Folder | null): TypeSpecificProps['discussion'] {
  const name = folder?.name ?? '';
  const { emoji, name: nameText } = extractEmojiFromName(name);
  return { background: folder?.background ?? 'white', name, nameText, emoji };
}

/** What the details of events and of to-dos have in common, under the same names. */
export function getTypeSpecificProps(item: { type: string } | undefined, date: Date): TypeSpecificProps {
  if (isCalendarTask(item))
    return {
      nameTextDecoration: item.status === TaskStatus.complete ? 'line-through' : 'none',
      discussion: describe(item.discussion),
      source: Source.internal,
      instanceStart:
        item.isRecurring && item.timeRange?.currentOffsetStart
          ? getCalendarEventKeyFromDate(date)
          : undefined,
    };
  if (isCalendarEvent(item))
    return {
      nameTextDecoration: 'none',
      discussion: describe(item.createdFrom),
      source: item.source ?? Source.internal,
      instanceStart: item.type === 'event-schedule' ? (item.occurringOn ?? undefined) : undefined,
    };
  return {
    nameTextDecoration: 'none',
    discussion: { background: 'white', name: '📁 Folder', nameText: 'Folder', emoji: '📁' },
    source: Source.internal,
  };
}
