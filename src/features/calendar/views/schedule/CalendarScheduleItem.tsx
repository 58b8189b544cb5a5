import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { Icon } from '@/design/icons/Icon';
import { FolderColorSidebar } from '@/design/layout/FolderColorSidebar';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { CalendarItemIcon } from '../../details/pieces/CalendarItemIcon';
import {
  type CalendarItem,
  getCalendarItemColors,
  getCalendarScheduleItemCollaborators,
  isCalendarTask,
} from '../../items/calendarItem';
import { describeItemTime } from '../../items/describeItem';
import { ItemButton } from '../../items/ItemButton';

const SIDEBAR_WIDTH = 6;
const CHECK_WIDTH = 32;
const MAX_AVATARS = 4;

interface CalendarScheduleItemProps {
  item: CalendarItem;
  viewDate: Date;
  hasBegun: boolean;
  condensed: boolean;
}

/** An item as a card; what has begun is paler. */
export function CalendarScheduleItem({ item, viewDate, hasBegun, condensed }: CalendarScheduleItemProps) {
  const isTask = isCalendarTask(item);
  const folder = isTask ? item.discussion : item.createdFrom;
  const { baseColor, backgroundColor, secondaryTextColor: ink } = getCalendarItemColors(item);
  const strength = (color: string) => (hasBegun ? colorWithOpacity({ color, opacity: 0.5 }) : color);
  return (
    <ItemButton
      item={item}
      date={viewDate}
      backgroundColor={strength(backgroundColor)}
      showSidebar={false}
      style={{ opacity: hasBegun ? 0.65 : 1 }}
    >
      <Box flexDirection="row">
        {isTask ? (
          <TaskIndicator color={ink} />
        ) : (
          <FolderColorSidebar color={strength(baseColor)} width={SIDEBAR_WIDTH} />
        )}
        <Box flex={1} paddingVertical="xs" paddingLeft={isTask ? 'xs' : 's'} paddingRight="xs">
          <Box variant="basicRow" columnGap="xxs">
            <CalendarItemIcon
              source={isTask ? undefined : item.source}
              emoji={item.emoji}
              folderName={folder?.name}
            />
            <Text
              variant="microtext"
              fontWeight="medium"
              numberOfLines={1}
              flexShrink={1}
              hexColor={ink}
              textDecorationLine={isTask && item.isComplete ? 'line-through' : 'none'}
            >
              {item.name}
            </Text>
          </Box>
          <Text variant="submicrotext" numberOfLines={1} marginTop="xxs" opacity={0.72} hexColor={ink}>
            {describeItemTime(item)}
          </Text>
        </Box>
        {condensed ? null : (
          <Box justifyContent="center" paddingRight="xs">
            <FamilyAvatar
              variant="xxsmall"
              users={getCalendarScheduleItemCollaborators(item)}
              maxLength={MAX_AVATARS}
              avatarOnly
              marginVertical="none"
            />
          </Box>
        )}
      </Box>
    </ItemButton>
  );
}

/** Marks a to-do, done or not. */
const TaskIndicator = ({ color }: { color: string }) => (
  <Box
    width={CHECK_WIDTH}
    alignItems="center"
    justifyContent="center"
    style={{ backgroundColor: colorWithOpacity({ color, opacity: 0.1 }) }}
  >
    <Icon name="CheckCircle" size={16} color={color} />
  </Box>
);
