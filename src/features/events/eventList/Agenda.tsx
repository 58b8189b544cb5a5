import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { FlatList } from '@/design/scrolling/FlatList';
import { tellOffset } from '@/platform/views/tellOffset';
import { AgendaHeading } from './AgendaHeading';
import {
  type AgendaEntry,
  agendaEntries,
  HEADING_HEIGHT,
  indexOfToday,
  offsetsOf,
  ROW_HEIGHT,
} from './agendaEntries';
import { EmptyAgenda } from './EmptyAgenda';
import { EventRow } from './EventRow';
import type { useEventsList } from './useEventsList';

/** As many rows fill a screen. */
const PAGE = 10;

/** Long enough to see where today stands among the rest. */
const SCROLL_DELAY_MS = 500;
/** As long as browsers take over a year of events. */
const SCROLL_MS = 1500;

interface AgendaProps {
  events: ReturnType<typeof useEventsList>;
  listId: string;
  externalChatId: string | undefined;
}

/** The events of a list, day after day, with today in view. */
export function Agenda({ events, listId, externalChatId }: AgendaProps) {
  const { scheduledEvents, unscheduledEvents, loadMore, refetch } = events;
  const entries = agendaEntries(scheduledEvents, unscheduledEvents);
  const offsets = offsetsOf(entries);
  const today = indexOfToday(entries);
  const background = events.list?.discussion?.background;
  const { bottom } = usePlatformInsets();

  const list = useRef<FlatList<AgendaEntry>>(null);
  const [hasScrolled, setHasScrolled] = useState(false);
  const scrollToToday = useEffectEvent(() => {
    list.current?.scrollToOffset({ offset: offsets[today] ?? 0, animated: true });
  });
  // Beneath another screen nothing scrolls: whoever adds an event at once finds today on the way back.
  const isFocused = useIsFocused();
  const mayScroll = isFocused && !hasScrolled;
  useEffect(() => {
    if (!mayScroll) return;
    const begin = setTimeout(() => scrollToToday(), SCROLL_DELAY_MS);
    const end = setTimeout(() => setHasScrolled(true), SCROLL_DELAY_MS + SCROLL_MS);
    return () => {
      clearTimeout(begin);
      clearTimeout(end);
    };
  }, [mayScroll]);
  useEffect(() => {
    if (isFocused) tellOffset(list.current);
  }, [isFocused]);

  return (
    <FlatList
      ref={list}
      data={entries}
      keyExtractor={({ key }) => key}
      // It scrolls over rows that are there.
      initialNumToRender={today + PAGE}
      windowSize={5}
      getItemLayout={(_, index) => ({
        index,
        offset: offsets[index] ?? 0,
        length: entries[index]?.kind === 'heading' ? HEADING_HEIGHT : ROW_HEIGHT,
      })}
      renderItem={({ item: entry }) => (
        <Box opacity={entry.isPast ? 0.4 : 1}>
          {entry.kind === 'heading' ? (
            <AgendaHeading
              text={entry.text}
              date={entry.date}
              listId={listId}
              externalChatId={externalChatId}
            />
          ) : (
            <EventRow event={entry.item} backgroundColor={background} />
          )}
        </Box>
      )}
      ListFooterComponent={scheduledEvents.length === 0 ? <EmptyAgenda /> : undefined}
      onEndReached={loadMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      contentContainerStyle={{ paddingBottom: bottom }}
      {...useRefreshing(refetch)}
    />
  );
}
