import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { addListener } from '@/core/state/eventBus';
import { PickerRow } from './PickerRow';

/** The category of a shopping list's item. */
export function CategoryField({ listId }: { listId: string }) {
  const { navigate } = useNavigation();
  const { field } = useController({ name: 'sectionName' });
  const { value, onChange } = field;
  useEffect(() => addListener('selectSectionName', onChange), [onChange]);
  return (
    <PickerRow
      value={value}
      placeholder="Select a Category"
      onPress={() => navigate('SelectListItemCategory', { sectionName: value, listId })}
    />
  );
}
