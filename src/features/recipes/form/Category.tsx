import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useController, useFormContext } from 'react-hook-form';
import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';
import { goOn } from '@/core/navigation/goOn';
import { Button } from '@/design/buttons/Button';
import { TextFieldFrame } from '@/design/forms/TextFieldFrame';
import { Icon } from '@/design/icons/Icon';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useRecipeCategories } from '../record/useRecipeCategories';

interface CategoryProps {
  listId: string;
  /** Opens the picker. */
  onPress: (sectionId: string | undefined) => void;
}

/** The category of a recipe that is edited. */
export function Category({ listId, onPress }: CategoryProps) {
  const navigation = useNavigation();
  const route = useRoute();
  const { setValue } = useFormContext();
  const sectionId: string | null | undefined = useController({ name: 'sectionId' }).field.value;
  const { categories } = useRecipeCategories(listId);
  const name = categories.find(({ id }) => id === sectionId)?.name ?? OTHER_CATEGORY_ITEM.name;

  const expectCategory = usePickerResult('selectRecipeCategory', (id) => {
    setValue('sectionId', id === OTHER_CATEGORY_ITEM.id ? null : id, { shouldDirty: true });
    goOn(() => navigation.dispatch(StackActions.popTo(route.name, route.params)));
  });
  return (
    <Button
      accessibilityLabel={`Category: ${name}`}
      paddingHorizontal="m"
      paddingVertical="l"
      onPress={() => {
        expectCategory();
        onPress(sectionId ?? undefined);
      }}
    >
      <Box variant="basicRow" alignSelf="stretch" columnGap="s">
        <Text variant="display-s" fontWeight="medium" flex={1}>
          Category
        </Text>
        <TextFieldFrame flex={1.5}>
          <Box variant="basicRow" justifyContent="space-between" padding="s" columnGap="xs">
            <Text numberOfLines={1} flexShrink={1}>
              {name}
            </Text>
            <Icon name="CaretRight" size={12} />
          </Box>
        </TextFieldFrame>
      </Box>
    </Button>
  );
}
