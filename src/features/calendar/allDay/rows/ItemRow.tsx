import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { spacing } from '@/design/theme/tokens';
import {
  type CalendarItem,
  getCalendarScheduleItemCollaborators,
  getRowColors,
  isCalendarTask,
} from '../../items/calendarItem';
import { describeItem } from '../../items/describeItem';
import { ItemButton } from '../../items/ItemButton';
import { RowName } from './RowName';

interface ItemRowProps {
  item: CalendarItem;
  viewDate: Date;
  showSidebar?: boolean;
  /** What stands before the name. */
  children: ReactNode;
}

/** An event or to-do of a whole day, with its people. */
export function ItemRow({ item, viewDate, showSidebar, children }: ItemRowProps) {
  const isComplete = isCalendarTask(item) && item.isComplete;
  // With a time it stands here only because it has no other place.
  const isOfOneDay = isCalendarTask(item) || !item.multiDay;
  const { backgroundColor, secondaryTextColor } = getRowColors(item);
  return (
    <ItemButton
      item={item}
      date={viewDate}
      backgroundColor={backgroundColor}
      showSidebar={showSidebar}
      style={styles.row}
    >
      {children}
      <RowName
        name={isOfOneDay ? describeItem(item) : item.name}
        hexColor={secondaryTextColor}
        textDecorationLine={isComplete ? 'line-through' : 'none'}
      />
      <FamilyAvatar
        variant="xxxsmall"
        avatarOnly
        maxLength={4}
        marginVertical="none"
        users={getCalendarScheduleItemCollaborators(item)}
      />
    </ItemButton>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.xs },
});
