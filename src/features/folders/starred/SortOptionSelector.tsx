import { emitEvent } from '@/app/state/eventBus';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/app/state/settings';
import { OptionToggleItem } from '@/shared/components/menus/OptionToggleItem';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import { getSortingOptionNameByType } from '../viewLabels';

const SORTS = ['custom', 'created_at', 'edited_at'];

export function SortOptionSelector() {
  const { sortBy } = useReactiveSettings('dashboard').favorites;
  const choose = (chosen: string) => {
    saveLocalSettings({ dashboard: { ...getSettingsValue('dashboard'), favorites: { sortBy: chosen } } });
    emitEvent('toggleOptionsPopoverVisibility', false);
  };
  return (
    <Box paddingVertical="xs">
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
