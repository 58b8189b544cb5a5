import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { navigationIcons, type TabBarEntry } from '@/design/navigation/navigationIcons';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';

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
        accessibilityRole={isTab ? 'tab' : 'button'}
        accessibilityLabel={marked ? `${label}, unread` : label}
        aria-expanded={isTab ? undefined : active}
        aria-selected={isTab ? active : undefined}
        onPress={onPress}
      >
        <Icon name={name} width={width} height={height} color={color} />
        {entry === 'Calendar' && (
          <Box
            position="absolute"
            style={{ transform: [{ translateY: 3 }, { translateX: 1 }] }}
            pointerEvents="none"
          >
            <Text variant="microtext" fontWeight="bold" color={color} selectable={false}>
              {format(new Date(), dateDisplayFormat.dayNumber)}
            </Text>
          </Box>
        )}
        {marked && (
          <Box position="absolute" style={{ transform: [{ translateX: 16 }, { translateY: -14 }] }}>
            <Shape variant="circle" size={6} backgroundColor="red" />
          </Box>
        )}
      </Button>
    </Box>
  );
}
