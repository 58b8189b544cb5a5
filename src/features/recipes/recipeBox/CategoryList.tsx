import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_MODAL_HEADER_HEIGHT } from '@/core/config/constants';
import { Analytics } from '@/core/reporting/analytics';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditSection } from '@/features/lists/sections/useEditSection';
import { LONG_PRESS_TO_DRAG_MS } from '../form/rows/sizes';
import { type RecipeCategory, useRecipeCategories } from '../record/useRecipeCategories';
import { CategoryItem } from './CategoryItem';
import { CATEGORY_INPUT_HEIGHT, CATEGORY_ITEM_HEIGHT } from './sizes';
import { useConfirmDeleteCategory } from './useConfirmDeleteCategory';

const LIST_KEY = 'RecipeCategoryList';
const keyOf = ({ id }: RecipeCategory) => id;

/** The categories of a box, to be renamed, carried and deleted. Each change is saved at once. */
export function CategoryList({ listId }: { listId: string }) {
  const { categories } = useRecipeCategories(listId);
  const { handleEditSection } = useEditSection();
  const sayNotSaved = useNotSavedNotice();
  const { takeBack } = useSavedOrder(LIST_KEY, categories, keyOf);
  const [DeleteMenu, confirmDelete] = useConfirmDeleteCategory();
  const { top, bottom } = useSafeAreaInsets();

  const rename = ({ id }: RecipeCategory, name: string) => {
    Analytics.track('edit_recipe_category', { name, type: 'renamed' });
    handleEditSection(id, { name }, listId).catch(sayNotSaved);
  };
  const drop = (id: string, toIndex: number) => {
    const category = categories.find((other) => other.id === id);
    if (!category) return;
    Analytics.track('edit_recipe_category', { name: category.name, type: 'sorted' });
    handleEditSection(id, { position: toIndex }, listId).catch(takeBack);
  };
  const askToDelete = ({ id, name }: RecipeCategory) => {
    Analytics.track('delete_recipe_category', { name });
    confirmDelete(id);
  };
  return (
    <>
      <Box flex={1} {...column}>
        <DraggableFlatList
          {...useSingleColumnListProps(CATEGORY_ITEM_HEIGHT)}
          listKey={LIST_KEY}
          data={categories}
          keyExtractor={keyOf}
          longPressDuration={LONG_PRESS_TO_DRAG_MS}
          containerVerticalInsets={NAVIGATION_MODAL_HEADER_HEIGHT + CATEGORY_INPUT_HEIGHT + top + bottom}
          keyboardAware
          keyboardShouldPersistTaps="handled"
          onDragEnd={(_, id, toIndex) => drop(id, toIndex)}
          renderItem={({ item }) => (
            <CategoryItem
              item={item}
              onPressDelete={() => askToDelete(item)}
              onDoneEditing={(name) => rename(item, name)}
            />
          )}
        />
      </Box>
      <DeleteMenu type="confirm" />
    </>
  );
}
