import { emitEvent } from '@/core/state/eventBus';
import { saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { OptionToggleItem } from '@/design/menus/OptionToggleItem';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { getSortingOptionNameByType } from '../viewLabels';

const SORTS = ['custom', 'created_at', 'edited_at'];

export function SortOptionSelector() {
  const { sortBy } = useReactiveSettings('dashboard').favorites;
  const choose = (chosen: string) => {
    saveSettingsFields('dashboard', { favorites: { sortBy: chosen } });
    emitEvent('toggleOptionsPopoverVisibility', false);
  };
  return (
    <Box role="radiogroup" aria-label="Sort favorites" paddingVertical="xs">
      <Text
        variant="metadata-s"
        fontWeight="medium"
        color="greyDarkest"
        paddingHorizontal="s"
        paddingBottom="xxs"
      >
        Sort favorites
      </Text>
      {SORTS.map((sort) => (
        <OptionToggleItem
          key={sort}
          label={getSortingOptionNameByType(sort)}
          selected={sort === sortBy}
          onPress={() => choose(sort)}
        />
      ))}
    </Box>
  );
}
