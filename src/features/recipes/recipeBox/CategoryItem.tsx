import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { CountBadge } from '@/features/lists/sections/CountBadge';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import { EditableRow } from '../form/rows/EditableRow';
import { CATEGORY_ITEM_INPUT_HEIGHT } from '../form/rows/sizes';
import type { RecipeCategory } from '../record/useRecipeCategories';
import { CATEGORY_ITEM_HEIGHT } from './sizes';

interface CategoryItemProps {
  item: RecipeCategory;
  onPressDelete: () => void;
  /** Gets the name as it was left. */
  onDoneEditing: (name: string) => void;
}

/** The name of one category, with the number of its recipes. */
export function CategoryItem({ item, onPressDelete, onDoneEditing }: CategoryItemProps) {
  const field = `name-${item.id}`;
  const form = useFollowingForm<Record<string, string>>({
    values: { [field]: item.name ?? '' },
  });
  const count = item.listItemsCount ?? 0;
  return (
    <Form form={form}>
      <EditableRow
        draggable
        height={CATEGORY_ITEM_HEIGHT}
        paddingHorizontal={useSurfaceAwareGutters()}
        onPressDelete={onPressDelete}
      >
        <TextField
          name={field}
          variant="framed"
          textVariant="default"
          withoutFormatting
          clearButtonMode="never"
          accessibilityLabel="Category name"
          placeholder="Type a category name"
          returnKeyType="done"
          paddingHorizontal="s"
          frameProps={{ height: CATEGORY_ITEM_INPUT_HEIGHT, justifyContent: 'center' }}
          onBlur={(event) => {
            if (!isFieldLeft(event)) return;
            const name = form.getValues(field) ?? '';
            onDoneEditing(name);
            // A category keeps its name rather than having none.
            if (!name.trim()) form.setValue(field, item.name ?? '', { shouldDirty: true });
          }}
          RightAlignedComponent={
            count > 0 ? (
              <Box marginLeft="xs">
                <CountBadge count={count} />
              </Box>
            ) : undefined
          }
        />
      </EditableRow>
    </Form>
  );
}
