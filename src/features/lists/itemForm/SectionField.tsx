import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { addListener } from '@/core/state/eventBus';
import type { ListRecord } from '@/features/tools/listRecord';
import { useListSectionsQuery } from '@/graphql/operations.generated';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';
import { PickerRow } from './PickerRow';

interface SectionFieldProps {
  name: string;
  listId: string;
  discussionId: string;
}

/** The section of a to-do or of a checklist's item. */
export function SectionField({ name, listId, discussionId }: SectionFieldProps) {
  const { navigate } = useNavigation();
  const { data } = useListSectionsQuery({ variables: { listId } });
  const sections = (data?.list as ListRecord | null | undefined)?.sections ?? [];
  const { field } = useController({ name });
  const { value, onChange, onBlur } = field;
  const [AddSectionPrompt, showAddSectionPrompt] = useAddSectionPrompt();

  useEffect(
    () =>
      addListener('selectSection', (id) => {
        onChange(id === value ? null : id);
        onBlur();
      }),
    [value, onChange, onBlur],
  );

  const choose = () => {
    Keyboard.dismiss();
    if (sections.length > 0) navigate('SectionPicker', { value: value ?? '', listId, discussionId });
    else showAddSectionPrompt();
  };
  return (
    <>
      <PickerRow
        value={sections.find(({ id }) => id === value)?.name}
        placeholder={sections.length > 0 ? 'Select a Section' : 'Add a Section'}
        onPress={choose}
      />
      <AddSectionPrompt discussionId={discussionId} listId={listId} />
    </>
  );
}
