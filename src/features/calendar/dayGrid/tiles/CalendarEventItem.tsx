import { StyleSheet } from 'react-native';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import { Source } from '@/graphql/operations.generated';
import { View } from '@/platform/views/View';
import { CalendarItemIcon } from '../../details/pieces/CalendarItemIcon';
import { type CalendarEvent, getCalendarItemColors } from '../../items/calendarItem';
import { describeItemTime } from '../../items/describeItem';
import { showsOnlyName, Tile, type TileInputs } from './Tile';
import { TileName } from './TileName';

interface CalendarEventItemProps extends TileInputs {
  event: CalendarEvent;
}

export function CalendarEventItem({ event, ...tile }: CalendarEventItemProps) {
  const { secondaryTextColor: color } = getCalendarItemColors(event);
  const { textSize = 'roomy' } = tile;
  const isTight = textSize !== 'roomy';
  const name = <TileName name={event.name} color={color} compact={showsOnlyName(tile)} />;
  return (
    <Tile item={event} {...tile}>
      {showsOnlyName(tile) ? (
        name
      ) : (
        <>
          <View style={[styles.title, isTight && styles.tightTitle]}>
            <CalendarItemIcon
              source={event.source}
              emoji={event.emoji}
              folderName={event.createdFrom?.name}
              iconSize={event.source === Source.google ? 16 : 18}
              textVariant={isTight ? 'microtext' : 'subtext'}
            />
            {name}
          </View>
          {textSize !== 'name' && (
            <Text
              variant="microtext"
              lineHeight={isTight ? 14 : 18}
              hexColor={color}
              numberOfLines={1}
              style={[styles.time, isTight && styles.tightTime]}
            >
              {describeItemTime(event)}
            </Text>
          )}
        </>
      )}
    </Tile>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', columnGap: spacing.xxxs },
  // Into the padding of the tile.
  tightTitle: { marginTop: -spacing.xxs },
  time: { opacity: 0.75 },
  tightTime: { marginBottom: -spacing.xxs },
});
