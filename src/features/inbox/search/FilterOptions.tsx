import { TOOL_KINDS, toolKinds } from '@/core/config/toolKinds';
import { Button } from '@/design/buttons/Button';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';
import { chosenState } from '@/platform/focus/chosenState';

interface FilterOption {
  label: string;
  types: readonly string[];
  iconName?: GlyphName;
}

const tools = toolKinds.flatMap((kind): FilterOption[] => {
  const { results } = TOOL_KINDS[kind];
  return results ? [{ label: results.label, types: [kind, ...results.others], iconName: results.icon }] : [];
});

export const SEARCH_FILTER_OPTIONS: readonly FilterOption[] = [
  { label: 'All', types: [] },
  { label: 'Folders', types: ['Discussion'], iconName: 'FolderOutline' },
  ...tools,
];

interface FilterOptionsProps {
  selectedFilterOptions: readonly string[];
  /** One entry for each result. */
  availableFilterOptions: readonly string[];
  onPressFilterOption: (types: readonly string[]) => void;
}

/** How many results there are of each kind; pressing one shows only those. */
export function FilterOptions(props: FilterOptionsProps) {
  const { selectedFilterOptions, availableFilterOptions, onPressFilterOption } = props;
  const gutter = useSurfaceAwareGutters();
  const countOf = (types: readonly string[]) =>
    types.length === 0
      ? availableFilterOptions.length
      : availableFilterOptions.filter((type) => types.includes(type)).length;
  const options = SEARCH_FILTER_OPTIONS.map((entry) => ({ ...entry, count: countOf(entry.types) })).sort(
    (a, b) => b.count - a.count,
  );
  return (
    <Box>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          paddingHorizontal: spacing[gutter],
          paddingVertical: spacing.xs,
          columnGap: spacing.xs,
        }}
      >
        {options.map(({ types, count, ...entry }) => (
          <OptionItem
            key={entry.label}
            {...entry}
            count={count}
            selected={
              types[0] ? selectedFilterOptions.includes(types[0]) : selectedFilterOptions.length === 0
            }
            disabled={count === 0}
            onPress={() => onPressFilterOption(types)}
          />
        ))}
      </ScrollView>
    </Box>
  );
}

interface OptionItemProps extends Omit<FilterOption, 'types'> {
  selected: boolean;
  count: number;
  disabled: boolean;
  onPress: () => void;
}

function OptionItem({ label, iconName, selected, count, disabled, onPress }: OptionItemProps) {
  const color = selected ? 'white' : 'softBlack';
  return (
    <Button
      variant="default"
      disabled={disabled && !selected}
      {...chosenState(selected)}
      borderRadius="searchBarRound"
      borderWidth={1}
      borderColor={selected ? 'ctaPrimaryButton' : 'whiteDarkest'}
      backgroundColor={selected ? 'ctaPrimaryButton' : 'white'}
      paddingHorizontal="s"
      paddingVertical="xs"
      onPress={onPress}
    >
      <Box variant="basicRow" columnGap="xxs">
        {iconName && <Icon name={iconName} size={14} color={color} />}
        <Text variant="microtext" fontWeight="medium" color={color}>
          {`${label} (${count})`}
        </Text>
      </Box>
    </Button>
  );
}
