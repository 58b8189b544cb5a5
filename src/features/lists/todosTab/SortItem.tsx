import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { SortingOption } from './sortingOptions';

interface SortItemProps {
  item: SortingOption;
  selected: boolean;
  count: number | undefined;
  onPress: () => void;
}

const MIN_WIDTH = 88;
const BADGE_SIZE = 20;

export function SortItem({ item, selected, count, onPress }: SortItemProps) {
  const color = selected ? 'white' : 'primary';
  return (
    <Button
      accessibilityRole="radio"
      aria-checked={selected}
      minWidth={MIN_WIDTH}
      borderWidth={1}
      borderRadius="pillButton"
      borderColor={selected ? 'ctaPrimaryButton' : 'greyLight'}
      backgroundColor={selected ? 'ctaPrimaryButton' : undefined}
      paddingHorizontal="s"
      paddingVertical="xs"
      onPress={onPress}
    >
      <Box variant="basicRow" columnGap="xs">
        <Text variant="metadata-m" fontWeight="medium" color={color}>
          {item.label}
        </Text>
        {item.dateRange === 'overdue' ? (
          <Icon name="ExclamationCircle" size={BADGE_SIZE} color="red" />
        ) : (
          <Box
            height={BADGE_SIZE}
            minWidth={BADGE_SIZE}
            alignItems="center"
            justifyContent="center"
            borderWidth={1}
            borderRadius="pillSortingButtonCount"
            borderColor={selected ? 'white' : 'greyLight'}
            paddingHorizontal="xxs"
          >
            <Text variant="metadata-s" color={color}>
              {count && count > 99 ? '99+' : count}
            </Text>
          </Box>
        )}
      </Box>
    </Button>
  );
}
