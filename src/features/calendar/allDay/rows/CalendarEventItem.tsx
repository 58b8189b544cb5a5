import { useReactiveSettings } from '@/core/state/settings';
import { Source } from '@/graphql/operations.generated';
import { CalendarItemIcon } from '../../details/pieces/CalendarItemIcon';
import { type CalendarEvent, showCalendarItemSidebar } from '../../items/calendarItem';
import { IconContainer } from '../IconContainer';
import { ItemRow } from './ItemRow';

export function CalendarEventItem({ event, viewDate }: { event: CalendarEvent; viewDate: Date }) {
  const { calendarView } = useReactiveSettings('calendar');
  return (
    <ItemRow item={event} viewDate={viewDate} showSidebar={showCalendarItemSidebar(calendarView, event)}>
      <IconContainer>
        <CalendarItemIcon
          source={event.source}
          emoji={event.emoji}
          folderName={event.createdFrom?.name}
          iconSize={event.source === Source.google ? 14 : 16}
        />
      </IconContainer>
    </ItemRow>
  );
}
