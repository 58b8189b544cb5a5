import { openRoute } from '@/core/navigation/navigationRef';
import { Button } from '@/design/buttons/Button';
import { Ellipsis } from '@/design/headers/Ellipsis';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { HEADING_HEIGHT } from './agendaEntries';

interface AgendaHeadingProps {
  text: string;
  /** When an event begins that is added here. */
  date?: string | undefined;
  listId: string;
  externalChatId: string | undefined;
}

/** Names a day of the agenda. A press adds an event to it. */
export function AgendaHeading({ text, date, listId, externalChatId }: AgendaHeadingProps) {
  const gutter = useSurfaceAwareGutters();
  const add = () =>
    openRoute('EventForm', { screen: 'AddEvent', params: { date, listId, externalChatId, from: 'list' } });
  return (
    <Button height={HEADING_HEIGHT} alignItems="stretch" paddingHorizontal={gutter} onPress={add}>
      <Box variant="basicRow" justifyContent="space-between">
        <Text fontWeight="bold">{text}</Text>
        <Ellipsis size={4} color="grey" />
      </Box>
    </Button>
  );
}
