import { Linking } from 'react-native';
import { stripHtmlTags } from '@/core/texts/formatting';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import {
  type CalendarItem,
  type CalendarItemColors,
  getCalendarItemStartAndEndTime,
  getCalendarScheduleItemCollaborators,
  isCalendarTask,
} from '../../items/calendarItem';
import { CheckButton } from '../completion/CheckButton';
import { HeaderButtons } from '../pieces/HeaderButtons';
import { ItemTitle } from '../pieces/ItemTitle';
import { MetadataRow } from '../pieces/MetadataRow';
import { getTypeSpecificProps } from '../pieces/typeSpecificProps';
import { locationAddress } from './locationAddress';
import { useOpenCalendarItem } from './useOpenCalendarItem';

const openLocation = (location: string) =>
  Linking.openURL(locationAddress(location)).catch(() => console.warn("Don't know how to open this URL"));

interface ItemDisplayProps {
  item: CalendarItem;
  colors: CalendarItemColors;
  onClose: () => void;
}

/** What is known of one event or to-do. */
export function ItemDisplay({ item, colors, onClose }: ItemDisplayProps) {
  const open = useOpenCalendarItem()(item);
  const { textColor, secondaryTextColor } = colors;
  const { start } = getCalendarItemStartAndEndTime(item);
  const { discussion, instanceStart } = getTypeSpecificProps(item, start);
  const description = stripHtmlTags(item.description ?? '').trim();
  const isTask = isCalendarTask(item);
  const location = isTask ? undefined : item.location;
  return (
    <Button variant="unstyled" isContainer disabled={!open} disabledOpacity={1} onPress={open}>
      <Box alignSelf="stretch" padding="s" rowGap="xxs">
        <Box variant="basicRowTopAligned" columnGap="s">
          {isTask && (
            <CheckButton
              taskId={item.id}
              colors={colors}
              instanceStart={instanceStart}
              onComplete={onClose}
            />
          )}
          <ItemTitle item={item} textColor={textColor} />
          <HeaderButtons color={textColor} onPressEdit={open} onPressClose={onClose} />
        </Box>
        {location && (
          <TextButton
            alignSelf="flex-start"
            labelVariant="microtext"
            fontWeight="medium"
            label={location}
            onPress={() => openLocation(location)}
          />
        )}
        {description !== '' && (
          <LinkAwareText
            variant="microtext"
            fontWeight="medium"
            numberOfLines={2}
            hexColor={textColor}
            text={description}
          />
        )}
        <MetadataRow
          folderName={discussion.name}
          collaborators={getCalendarScheduleItemCollaborators(item)}
          notifyType={item.notifyType}
          minutesBefore={item.minutesBefore}
          startTime={start}
          color={secondaryTextColor}
        />
      </Box>
    </Button>
  );
}
