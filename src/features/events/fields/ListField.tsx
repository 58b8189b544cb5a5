import { useNavigation } from '@react-navigation/native';
import { useController, useFormContext } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { Icon } from '@/design/icons/Icon';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { useTypeOfListsByDiscussionId } from '@/features/folders/defaultLists/useTypeOfListsByDiscussionId';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { FormRow } from './FormRow';

interface ListFieldProps {
  name: string;
  discussionId: string;
  listType: ListTypeEnum;
}

/** Whether there is anything to choose in a folder, or it isn't known yet. */
export function useHasLists(listType: ListTypeEnum, discussionId: string | undefined): boolean {
  const { data, loading } = useTypeOfListsByDiscussionId(listType, discussionId, 'cache-first');
  return loading || data.length > 0;
}

/** The list of the folder that an event or a to-do stands in. */
export function ListField({ name, discussionId, listType }: ListFieldProps) {
  const { navigate } = useNavigation();
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const { data: lists, loading } = useTypeOfListsByDiscussionId(listType, discussionId, 'cache-first');
  const list = lists.find(({ id }) => id === field.value);

  const claimResult = usePickerResult('selectListId', (listId) => {
    if (listId === field.value) return;
    field.onChange(listId);
    field.onBlur();
    // Sections belong to one list.
    setValue('sectionId', null);
  });
  const choose = () => {
    Keyboard.dismiss();
    claimResult();
    navigate('ListPicker', { value: field.value, discussionId, listType });
  };
  return (
    <FormRow
      icon="SquareCheck"
      text={list?.name || (loading ? '' : 'Select a List')}
      color={field.value ? 'softBlack' : 'placeholderTextColor'}
      onPress={choose}
    >
      <Icon name="CaretRight" size={10} />
    </FormRow>
  );
}
