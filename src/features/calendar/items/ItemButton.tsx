import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FolderColorSidebar } from '@/design/layout/FolderColorSidebar';
import { borderRadii } from '@/design/theme/tokens';
import { CalendarItemSelectedBorder } from '../details/pieces/CalendarItemSelectedBorder';
import { setCalendarDetails } from '../details/useCalendarDetails';
import { type CalendarItem, getCalendarItemColors, getFolderColor } from './calendarItem';
import { describeItem } from './describeItem';

const SIDEBAR_WIDTH = 3;

interface ItemButtonProps {
  item: CalendarItem;
  /** The day on which it stands here. */
  date: Date;
  backgroundColor?: string | undefined;
  showSidebar?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An item in its colours, with the strip of its folder. Pressed, it shows its details and is framed. */
export function ItemButton({
  item,
  date,
  backgroundColor = getCalendarItemColors(item).backgroundColor,
  showSidebar = true,
  style,
  children,
}: ItemButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={describeItem(item)}
      onPress={() => setCalendarDetails({ display: 'item', items: [item], startDate: date })}
      style={[styles.button, { backgroundColor }, style]}
    >
      {showSidebar && <FolderColorSidebar color={getFolderColor(item)} width={SIDEBAR_WIDTH} />}
      {children}
      <CalendarItemSelectedBorder item={item} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: borderRadii.calendarEvent, overflow: 'hidden' },
});
