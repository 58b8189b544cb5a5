import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useReactiveSettings } from '@/core/state/settings';
import { hexColorFromThemeColor } from '@/design/theme/colorMaths';
import { keepStyle } from '@/design/theme/keepStyle';
import { borderRadii } from '@/design/theme/tokens';
import { CalendarItemSelectedBorder } from '../details/pieces/CalendarItemSelectedBorder';
import { rememberTappedView } from '../details/tappedView';
import { setCalendarDetails } from '../details/useCalendarDetails';
import { type CalendarItem, getCalendarItemColors, getFolderColor } from './calendarItem';
import { describeItem } from './describeItem';

const STRIP_WIDTH = 3;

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
  const hasStrip = useReactiveSettings('showFolderColorSidebar') && showSidebar;
  const stripColor = hasStrip && hexColorFromThemeColor(getFolderColor(item));
  const colors = keepStyle(`${backgroundColor} ${stripColor}`, () => ({
    backgroundColor,
    ...(stripColor && { borderLeftWidth: STRIP_WIDTH, borderLeftColor: stripColor }),
  }));
  return (
    <Pressable
      role="button"
      aria-label={describeItem(item)}
      onPress={({ currentTarget }) => {
        rememberTappedView(currentTarget);
        setCalendarDetails({ display: 'item', items: [item], startDate: date });
      }}
      style={[styles.button, style, colors]}
    >
      {children}
      <CalendarItemSelectedBorder item={item} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: borderRadii.calendarEvent, overflow: 'hidden' },
});
