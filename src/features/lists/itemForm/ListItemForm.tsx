import { yupResolver } from '@hookform/resolvers/yup';
import { useWatch } from 'react-hook-form';
import { Form } from '@/design/forms/Form';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { NotesField } from '@/design/forms/NotesField';
import { TextField } from '@/design/forms/TextField';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type ListItemDataForFormFragment,
  type ListTypeEnum,
  type SectionDataFragment,
  TaskStatus,
  useEditTaskMutation,
} from '@/graphql/operations.generated';
import { CategoryField } from './CategoryField';
import { EditListItemFormFooterButtons } from './EditListItemFormFooterButtons';
import {
  type ListItemFormValues,
  listItemRules,
  toListItemFormValues,
  toTaskInput,
} from './listItemFormValues';
import { QuantityAndMeasurementField } from './QuantityAndMeasurementField';
import { SectionField } from './SectionField';

interface ListItemFormProps {
  task: ListItemDataForFormFragment;
  listType: ListTypeEnum;
  sections: readonly SectionDataFragment[];
}

export function ListItemForm({ task, listType, sections }: ListItemFormProps) {
  const isShopping = listType === 'ShoppingList';
  const toInput = (values: ListItemFormValues) => toTaskInput(values, listType);
  const form = useFollowingForm({
    values: toListItemFormValues(task, sections),
    toInput,
    resolver: yupResolver(listItemRules) as never,
  });
  const [editTask] = useEditTaskMutation();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const { id, listId } = task;
  const discussionId = task.discussion?.id;

  const save = (values: ListItemFormValues) => {
    const press = form.press(values);
    return press.save(
      () =>
        press.send('item', toInput, (taskInput, context) =>
          editTask({ variables: { input: { taskId: id, taskInput } }, context }),
        ),
      { tell: sayNotSaved, close: goBack },
    );
  };

  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        title="Edit item"
        leftButtonLabel="Cancel"
        saveButtonLabel="Save"
      />
      <KeyboardScrollView>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          <NameField />
          {isShopping && (
            <FormFieldGroup>
              <QuantityAndMeasurementField />
            </FormFieldGroup>
          )}
          <FormFieldGroup>
            {isShopping ? (
              <CategoryField listId={listId ?? ''} />
            ) : (
              <SectionField name="sectionId" listId={listId ?? ''} discussionId={discussionId ?? ''} />
            )}
          </FormFieldGroup>
          <FormFieldGroup>
            <NotesField name="description" />
          </FormFieldGroup>
        </SurfaceAwareContainer>
      </KeyboardScrollView>
      <EditListItemFormFooterButtons id={id} />
    </Form>
  );
}

function NameField() {
  const isComplete = useWatch({ name: 'status' }) === TaskStatus.complete;
  return (
    <TextField
      name="name"
      textVariant="display-xl"
      fontWeight="medium"
      withoutFormatting
      multiline
      scrollEnabled={false}
      clearButtonMode="never"
      accessibilityLabel="Name"
      paddingVertical="m"
      style={{ textDecorationLine: isComplete ? 'line-through' : 'none' }}
    />
  );
}
