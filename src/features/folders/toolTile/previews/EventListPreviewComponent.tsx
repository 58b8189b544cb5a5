import { format, isToday, isTomorrow } from 'date-fns';
import { type AgendaListItem, expandScheduledEventsIntoAgendaListItems } from '@/core/dates/agendaRows';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useToday } from '@/core/state/useToday';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { EventListPreview } from '@/features/tools/toolRecord';
import { EmptyComponent } from './EmptyComponent';
import { PreviewContainer } from './PreviewContainer';
import { PreviewRow } from './PreviewRow';

const ROWS = 4;
const { abbreviatedDayName, abbreviatedMonth, dayNumber } = dateDisplayFormat;

function dayTextOf({ formatted }: AgendaListItem): string {
  const start = new Date(formatted.instance.startDate.utc);
  if (isToday(start)) return formatted.time;
  return isTomorrow(start)
    ? 'Tomorrow'
    : format(start, `${abbreviatedDayName} ${abbreviatedMonth} ${dayNumber}`);
}

export function EventListPreviewComponent({ tool, shades }: { tool: EventListPreview; shades: ColorShades }) {
  const [, , , mid, text] = shades;
  const today = useToday();
  const known = expandScheduledEventsIntoAgendaListItems(tool.items?.nodes);
  // An event that lasts longer may have days behind it.
  const rows = known.filter(
    ({ formatted, is }) =>
      !is.past && getCalendarEventKeyFromDate(new Date(formatted.instance.startDate.utc)) >= today,
  );
  // What was read on a former day and is over tells nothing of what comes next.
  if (rows.length === 0 && known.length > 0) return null;
  if (rows.length === 0)
    return <EmptyComponent aiGeneratingAt={tool.aiGeneratingAt} textColor={mid} label="No upcoming events" />;
  return (
    <PreviewContainer title="Upcoming" shades={shades}>
      {rows.slice(0, ROWS).map((row, index) => (
        <PreviewRow key={row.uuid} shades={shades} hasDivider={index < rows.length - 1}>
          <Box variant="basicRow" columnGap="xxs">
            {row.emoji?.trim() ? <Emoji variant="microtext">{row.emoji}</Emoji> : null}
            <Text variant="microtext" fullWidth numberOfLines={1} hexColor={text}>
              {row.name}
            </Text>
          </Box>
          <Text variant="submicrotext" lineHeight={16} numberOfLines={1} hexColor={mid}>
            {dayTextOf(row)}
          </Text>
        </PreviewRow>
      ))}
    </PreviewContainer>
  );
}
