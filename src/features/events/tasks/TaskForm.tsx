import { type ReactNode, useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { object, string } from 'yup';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import type { Press } from '@/design/forms/formMemory';
import { NotesField } from '@/design/forms/NotesField';
import { ForWhoField } from '@/features/folders/folderReminder/ForWhoField';
import { CustomNotificationField } from '../fields/CustomNotificationField';
import { DateTimeField } from '../fields/DateTimeField';
import { GooglePlacesField } from '../fields/GooglePlacesField';
import { ListField, useHasLists } from '../fields/ListField';
import { OccurrenceField } from '../fields/OccurrenceField';
import { TopicField } from '../fields/TopicField';
import { ItemForm } from '../form/ItemForm';
import { mergeTaskTimes } from '../form/mergeTimes';
import { withoutPrefix } from '../record/eventInputs';
import { followStart } from '../repeat/followStart';
import { NEW_TASK_ID, type TaskFormValues, type TaskRecord, taskFormToTaskInput } from './taskFormValues';

const validationSchema = object({
  name: string().trim().required('Name is required'),
});

const toStored = (values: TaskFormValues) => ({
  ...taskFormToTaskInput(values),
  rrule: withoutPrefix(values.when.rrule),
});

interface TaskFormProps {
  task: TaskRecord;
  values: TaskFormValues;
  onSave: (press: Press<TaskFormValues>) => unknown;
  CheckButton?: ReactNode;
  DeleteButton?: ReactNode;
}

/** The form of a to-do, new or not. */
export function TaskForm({ task, values, onSave, CheckButton, DeleteButton }: TaskFormProps) {
  const isNew = task.id === NEW_TASK_ID;
  return (
    <ItemForm
      values={values}
      isNew={isNew}
      toInput={toStored}
      mergeTimes={mergeTaskTimes}
      validationSchema={validationSchema}
      title={isNew ? 'New task' : 'Edit task'}
      saveButtonLabel={isNew ? 'Add' : 'Save'}
      backButtonAnalyticsEventName="create_task_aborted"
      onSave={onSave}
      CheckButton={CheckButton}
    >
      <TaskFields task={task} />
      {DeleteButton}
    </ItemForm>
  );
}

function TaskFields({ task }: { task: TaskRecord }) {
  const [folderId, userIds] = useWatch<TaskFormValues, ['createdFromDiscussionId', 'userIds']>({
    name: ['createdFromDiscussionId', 'userIds'],
  });
  const hasLists = useHasLists('TaskList', folderId);
  const { field } = useController<TaskFormValues, 'when'>({ name: 'when' });
  const when = field.value;
  const { day, time, rrule } = when;
  // What has left its series only shows how that repeats.
  const [ownsRule] = useState(!task.taskSchedule);
  const repeatsAlready = !ownsRule || task.type === 'in-memory-task';

  const changeDay = (next: Date) => {
    const followed = rrule && day && ownsRule ? followStart(rrule, day, next) : rrule;
    field.onChange({ ...when, day: next, rrule: followed });
  };
  return (
    <>
      <FormFieldGroup>
        <ForWhoField name="userIds" placeholderText="Assign task" selectedDiscussionId={folderId} />
      </FormFieldGroup>
      <FormFieldGroup>
        <DateTimeField
          label="Due"
          date={day}
          time={time}
          showTimeField={day !== undefined}
          showCalendarIcon
          onChangeDate={changeDay}
          onChangeTime={(next) => field.onChange({ ...when, time: next })}
          onRemoveDate={() => field.onChange({ ...when, day: undefined })}
          onRemoveTime={() => field.onChange({ ...when, time: undefined })}
        />
        <OccurrenceField
          rrule={rrule}
          start={day}
          firstDay={repeatsAlready ? day : undefined}
          openedDay={
            repeatsAlready ? (task.timeRange?.currentOffsetStart ?? task.timeRange?.start) : undefined
          }
          onChange={(next) => field.onChange({ ...when, rrule: next })}
        />
        <CustomNotificationField
          startTime={time ?? day}
          isWholeDay={!time}
          disabled={!day || userIds.length === 0}
        />
      </FormFieldGroup>
      <FormFieldGroup>
        <TopicField listType="TaskList" />
        {folderId && hasLists && <ListField name="listId" discussionId={folderId} listType="TaskList" />}
      </FormFieldGroup>
      <FormFieldGroup>
        <GooglePlacesField name="location" />
        <NotesField name="description" placeholder="Add notes" />
      </FormFieldGroup>
    </>
  );
}
