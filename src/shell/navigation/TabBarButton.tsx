import { getDate } from 'date-fns';
import { StyleSheet } from 'react-native';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { useToday } from '@/core/state/useToday';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { navigationIcons, type TabBarEntry } from '@/design/navigation/navigationIcons';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import type { ColorName } from '@/design/theme/styleInputs';
import { chosenState } from '@/platform/focus/chosenState';

interface TabBarButtonProps {
  entry: TabBarEntry;
  active: boolean;
  /** A red dot beside the glyph. */
  marked?: boolean;
  onPress: () => void;
}

export function TabBarButton({ entry, active, marked, onPress }: TabBarButtonProps) {
  const { label, name, width, height } = navigationIcons[entry];
  const isTab = entry !== 'Add';
  const color = active ? 'primary' : 'greyDarker';
  return (
    <Box flex={1} alignItems="center">
      <Button
        width={44}
        height={44}
        alignItems="center"
        justifyContent="center"
        disableFeedback
        accessibilityLabel={marked ? `${label}, unread` : label}
        aria-expanded={isTab ? undefined : active}
        {...(isTab && chosenState(active, true))}
        onPress={onPress}
      >
        <Box alignItems="center" justifyContent="center">
          <Icon name={name} width={width} height={height} color={color} />
          {entry === 'Calendar' && <DayNumber color={color} />}
          {marked && (
            <Box position="absolute" style={{ transform: [{ translateX: 16 }, { translateY: -14 }] }}>
              <Shape variant="circle" size={6} backgroundColor="red" />
            </Box>
          )}
        </Box>
      </Button>
    </Box>
  );
}

/** Today, on the leaf of the calendar. */
const DayNumber = ({ color }: { color: ColorName }) => (
  <Box alignItems="center" justifyContent="center" style={styles.dayNumber}>
    <Text variant="microtext" fontWeight="bold" color={color} selectable={false} allowFontScaling={false}>
      {getDate(startOfLocalDay(useToday()))}
    </Text>
  </Box>
);

const styles = StyleSheet.create({
  dayNumber: {
    ...StyleSheet.absoluteFill,
    transform: [{ translateY: 3 }, { translateX: 1 }],
    pointerEvents: 'none',
  },
});
