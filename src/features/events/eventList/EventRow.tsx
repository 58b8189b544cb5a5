import { memo } from 'react';
import { getCalendarEventDataVariantFromType } from '@/core/dates/eventRules';
import { openRoute } from '@/core/navigation/navigationRef';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { LIST_ITEM_HEIGHT } from '@/features/lists/listItem/sizes';
import { useListItemColors } from '@/features/lists/listItem/useListItemColors';
import { type AgendaItem, type EventItem, isAgendaItem, ROW_HEIGHT } from './agendaEntries';

interface EventRowProps {
  event: EventItem | AgendaItem;
  /** Of the folder. */
  backgroundColor: string | null | undefined;
}

function Row({ event, backgroundColor }: EventRowProps) {
  const gutter = useSurfaceAwareGutters();
  const [, background, , timeColor, textColor] = useListItemColors(backgroundColor);
  const { id, type, name, emoji, occurringOn, startDate, endDate, users } = event;
  const isOccurrence = getCalendarEventDataVariantFromType(type, occurringOn, startDate) === 'event-schedule';
  const formatted = isAgendaItem(event) ? event.formatted : undefined;
  const details = [formatted?.time, formatted?.metadata].filter(Boolean).join(' ');
  const open = () =>
    openRoute('EventDetails', {
      eventId: id,
      instanceStart: isOccurrence ? formatted?.event.startDate.utc : undefined,
      isAllDay: Boolean(startDate && endDate),
    });
  return (
    <Box height={ROW_HEIGHT} paddingHorizontal={gutter} justifyContent="center">
      <Button height={LIST_ITEM_HEIGHT} alignItems="stretch" disableFeedback onPress={open}>
        <Box
          variant="basicRow"
          height={LIST_ITEM_HEIGHT}
          borderRadius="folder"
          paddingHorizontal="m"
          columnGap="xs"
          style={{ backgroundColor: background }}
        >
          <Box flex={1}>
            <Text hexColor={textColor} fontWeight="medium" numberOfLines={1}>
              {emoji ? `${emoji} ` : ''}
              {name?.trim()}
            </Text>
            {details && (
              <Box variant="basicRow" columnGap="xs">
                <Text variant="metadata-m" hexColor={timeColor} numberOfLines={1}>
                  {details}
                </Text>
                {isOccurrence && <Icon name="Sync2" size={12} color={textColor} />}
              </Box>
            )}
          </Box>
          <FamilyAvatar users={users ?? []} variant="listItem" maxLength={3} avatarOnly />
        </Box>
      </Button>
    </Box>
  );
}

/** An event of an event list. Records that were read anew but say the same change nothing. */
export const EventRow = memo(
  Row,
  (before, after) =>
    before.backgroundColor === after.backgroundColor &&
    (before.event === after.event || JSON.stringify(before.event) === JSON.stringify(after.event)),
);
