import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import type { CalendarItem } from '../../items/calendarItem';
import { ItemButton } from '../../items/ItemButton';
import { getTileGap, type PlottedItem } from '../dayLayout';
import { MONTH_CALENDAR_ITEM_HEIGHT } from '../gridSizes';
import { InSight } from '../InSight';
import type { TextSize, TextSpan } from './fitTexts';

export interface TileInputs extends Pick<PlottedItem, 'layout' | 'numOverlaps' | 'isNarrow'> {
  textSize?: TextSize;
  /** Along the hours. */
  nameSpans?: readonly TextSpan[];
  /** The day of the grid. */
  date: Date;
  calendarView: 'day' | 'month' | 'timeline';
  /** Only the name. */
  compact: boolean;
}

interface TileProps extends TileInputs {
  item: CalendarItem;
  children: ReactNode;
}

export const showsOnlyName = ({ compact, isNarrow }: TileInputs): boolean => compact || Boolean(isNarrow);

/** An item in its place on a grid. */
export function Tile({ item, children, ...tile }: TileProps) {
  const { date, layout, numOverlaps, nameSpans, calendarView, compact } = tile;
  const { x, y, width, height } = layout;
  const isSideways = calendarView === 'timeline';
  const start = isSideways ? x : y;
  const end = start + (isSideways ? width : height);
  const gap = isSideways ? 0 : getTileGap({ layout, numOverlaps }, compact);
  return (
    <ItemButton
      item={item}
      date={date}
      style={[
        { left: x + gap, top: y, width: width - 2 * gap, height },
        styles.tile,
        height <= MONTH_CALENDAR_ITEM_HEIGHT && styles.oneLine,
        showsOnlyName(tile) ? styles.compact : styles.padded,
      ]}
    >
      {nameSpans?.some(({ to, nameAt = to }) => nameAt > start) ? (
        <InSight start={start} end={end} isSideways={isSideways} spans={nameSpans}>
          {children}
        </InSight>
      ) : (
        children
      )}
    </ItemButton>
  );
}

const styles = StyleSheet.create({
  tile: { position: 'absolute', borderWidth: 1, borderColor: palette.white },
  oneLine: { justifyContent: 'center' },
  compact: { paddingHorizontal: spacing.xxxs },
  padded: { paddingVertical: spacing.xxs, paddingLeft: spacing.xxs, paddingRight: spacing.xs },
});
