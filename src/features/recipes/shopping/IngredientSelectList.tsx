import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { TextButton } from '@/design/buttons/TextButton';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { CheckBox } from '@/design/forms/CheckBox';
import { Icon } from '@/design/icons/Icon';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';

export interface Ingredient {
  name: string;
}

interface IngredientSelectListProps {
  /** Nothing until they are known. */
  ingredients: readonly Ingredient[] | undefined;
  /** In the order in which they were chosen. */
  selected: readonly Ingredient[];
  onSelect: (selected: readonly Ingredient[]) => void;
  onEndReached: () => void;
}

export function IngredientSelectList({
  ingredients,
  selected,
  onSelect,
  onEndReached,
}: IngredientSelectListProps) {
  const { bottom } = usePlatformInsets();
  if (!ingredients) return <ActivityIndicator size="large" backgroundColor="white" />;
  const names = new Set(selected.map(({ name }) => name));
  const toggle = (ingredient: Ingredient) =>
    onSelect(
      names.has(ingredient.name)
        ? selected.filter(({ name }) => name !== ingredient.name)
        : [...selected, ingredient],
    );
  return (
    <FlatList
      data={ingredients}
      extraData={selected}
      keyExtractor={({ name }) => name}
      contentContainerStyle={[column, { paddingBottom: bottom }]}
      onEndReached={onEndReached}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      ListEmptyComponent={EmptyState}
      ListHeaderComponent={
        ingredients.length > 0 ? (
          <IngredientListHeader onSelectAll={() => onSelect(ingredients)} onClear={() => onSelect([])} />
        ) : undefined
      }
      renderItem={({ item }) => (
        <IngredientItem name={item.name} isSelected={names.has(item.name)} onPress={() => toggle(item)} />
      )}
    />
  );
}

interface IngredientListHeaderProps {
  onSelectAll: () => void;
  onClear: () => void;
}

const IngredientListHeader = (props: IngredientListHeaderProps) => (
  <SurfaceAwareContainer paddingVertical="m" rowGap="m">
    <Text>Select the ingredients you would like to add to your shopping list.</Text>
    <SelectionHeader title="Ingredients" {...props} />
  </SurfaceAwareContainer>
);

const SelectionHeader = ({ title, onSelectAll, onClear }: IngredientListHeaderProps & { title: string }) => (
  <Box variant="basicRow" columnGap="xs">
    <Text role="heading" variant="display-s" fontWeight="medium" fullWidth>
      {title}
    </Text>
    <TextButton label="Select all" hitSlop={12} onPress={onSelectAll} />
    <Text color="grey">·</Text>
    <TextButton label="Clear" hitSlop={12} onPress={onClear} />
  </Box>
);

interface IngredientItemProps {
  name: string;
  isSelected: boolean;
  onPress: () => void;
}

function IngredientItem({ name, isSelected, onPress }: IngredientItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow
      alignItems="stretch"
      columnGap="s"
      paddingHorizontal={gutter}
      paddingVertical="s"
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      onPress={onPress}
    >
      <Shape variant="circle" size={5} backgroundColor="softBlack" />
      <Text fullWidth numberOfLines={1} ellipsizeMode="tail">
        {name}
      </Text>
      <CheckBox selected={isSelected} />
    </TouchableRow>
  );
}

const EmptyState = () => (
  <Box alignItems="center" padding="xl" rowGap="s">
    <Icon name="ChefHatMedium" size={32} />
    <Text variant="display-s" fontWeight="medium" textAlign="center">
      You currently have no Recipes added to this Meal Plan.
    </Text>
    <Text textAlign="center">
      Once recipes from a Recipe Box are added to this Meal Plan, you'll find the ingredients ready to add to
      your Shopping List!
    </Text>
  </Box>
);
