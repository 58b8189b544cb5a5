import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { Form, useEnterToSave } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { Icon } from '@/design/icons/Icon';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { PickRow } from '@/design/pickers/PickRow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useRecipeCategories } from '../record/useRecipeCategories';
import { detailInputs } from './detailInputs';

const SAVE_LABELS = {
  addToMealPlan: 'Add to meal plan',
  viewFromRecipe: 'Next',
  viewFromMealPlan: 'Next',
};

/** Picks a category of the recipe box or makes one. Who opened it closes it. */
export function CategoryPicker() {
  const { externalChatId, listId, selectedCategoryId } =
    useRoute<RouteProp<Routes, 'CategoryPicker'>>().params;
  const { variant } = useReactiveVar(reactiveRecipeFlowContext);
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const { categories, addCategory } = useRecipeCategories(listId, true);
  const [selectedId, setSelectedId] = useState(selectedCategoryId);
  const form = useForm({ defaultValues: { name: '' } });
  const name = useWatch({ control: form.control, name: 'name' });
  const navigation = useNavigation();
  const { notify } = useNotificationContext();
  const { bottom } = usePlatformInsets();

  const select = (id: string) => {
    setSelectedId(id);
    form.setValue('name', '');
  };
  const save = async () => {
    if (selectedId) {
      emitEvent('selectRecipeCategory', selectedId);
      return;
    }
    const id = await addCategory(discussion?.id, listId, name);
    if (!id) {
      notify({
        icon: 'Exclamation',
        iconColor: 'white',
        textColor: 'white',
        title: 'Error',
        description: 'Could not create recipe category. Please try again.',
      });
      return;
    }
    Analytics.track('add_recipe_category', { name });
    // Whoever has gone back meanwhile goes on with the recipe.
    if (!navigation.isFocused()) return;
    // A second try, after the recipe couldn't be saved, finds it made.
    select(id);
    emitEvent('selectRecipeCategory', id);
  };

  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        leftButtonLabel="Back"
        saveButtonLabel={SAVE_LABELS[variant] ?? 'Save'}
        saveButtonDisabled={!name && !selectedId}
      />
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
        <Text fontWeight="medium">
          Select an existing category or create a new one to organize your recipe.
        </Text>
      </SurfaceAwareContainer>
      <Box backgroundColor="whiteDarker" borderTopWidth={1} borderBottomWidth={1} borderColor="whiteDarkest">
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
          <NameField isTyped={name !== ''} onChangeText={() => setSelectedId(undefined)} />
        </SurfaceAwareContainer>
      </Box>
      <FlatList
        role="radiogroup"
        data={categories}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[column, { paddingBottom: bottom }]}
        renderItem={({ item }) => (
          <PickRow isSelected={item.id === selectedId} onPress={() => select(item.id)}>
            <Box variant="basicRow" flex={1} columnGap="s">
              <Text flexShrink={1}>{item.name}</Text>
              <RecipeCount count={item.listItemsCount ?? 0} />
            </Box>
          </PickRow>
        )}
      />
    </Form>
  );
}

const NameField = ({ isTyped, onChangeText }: { isTyped: boolean; onChangeText: () => void }) => (
  <TextField
    name="name"
    {...detailInputs}
    accessibilityLabel="New category"
    placeholder="Type to create a new category"
    autoCapitalize="none"
    returnKeyType="done"
    frameProps={{ backgroundColor: 'white' }}
    onChangeText={onChangeText}
    RightAlignedComponent={isTyped ? <Icon name="Check" size={18} color="green" /> : undefined}
    {...useEnterToSave()}
  />
);

const getItemCountHorizontalSpacing = (text: string) => (text.length === 3 ? 'xxs' : 'xs');

function RecipeCount({ count }: { count: number }) {
  if (count === 0) return null;
  const text = count > 99 ? '99+' : String(count);
  return (
    <Box
      backgroundColor="primary"
      borderRadius="pillText"
      paddingVertical="xxs"
      paddingHorizontal={getItemCountHorizontalSpacing(text)}
    >
      <Text variant="metadata-m" fontWeight="medium" color="white">
        {text}
      </Text>
    </Box>
  );
}
