import { type RouteProp, useRoute } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { surely } from '@/core/data/surely';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { showTab } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue } from '@/core/state/settings';
import type { Press } from '@/design/forms/formMemory';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useSayGone } from '@/design/toasts/useCloseWhenGone';
import { type StartingDiscussion, useStartingDiscussion } from '@/features/folders/data/folderLookups';
import { showTodosOf } from '@/features/lists/todosTab/useUserFilter';
import {
  type AuthenticatedUserInfoFragment,
  useCreateTaskMutation,
  useCreateTaskScheduleMutation,
} from '@/graphql/operations.generated';
import { useAddedNotice } from '../form/useAddedNotice';
import { useSaveForm } from '../form/useFinishForm';
import { TaskForm } from './TaskForm';
import {
  defaultValues,
  repeats,
  type TaskFormValues,
  taskFormToTaskInput,
  taskFormToTaskScheduleInput,
  toFormValues,
} from './taskFormValues';

type NewTask = NonNullable<Routes['AddTask']>;

export function AddTask() {
  const params = useRoute<RouteProp<Routes, 'AddTask'>>().params ?? {};
  const { currentUser } = useCurrentUser();
  const folder = useStartingDiscussion(params.externalChatId);
  if (!currentUser) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <NewTaskForm {...params} currentUser={currentUser} folder={folder} />;
}

interface Start {
  currentUser: AuthenticatedUserInfoFragment;
  folder: StartingDiscussion | undefined;
}

/** The first values of a new to-do. */
function startWith({ currentUser, folder }: Start, params: NewTask) {
  const { listId, dateISO, userIds } = params;
  const isOwn = getSettingsValue('todosScreen').defaultOwnerId === currentUser.id;
  const task = defaultValues({
    timeRange: dateISO ? { start: new Date(dateISO), anytime: false } : undefined,
  });
  const values = toFormValues(task, { discussionId: folder?.id, listId });
  return { task, values: { ...values, userIds: [...(userIds ?? (isOwn ? [currentUser.id] : []))] } };
}

function NewTaskForm({ currentUser, folder, ...params }: NewTask & Start) {
  const [{ task, values }] = useState(() => startWith({ currentUser, folder }, params));
  const addTask = useAddTask();
  const saveForm = useSaveForm();
  const sayAdded = useAddedNotice();
  const sayGone = useSayGone();

  const save = async (press: Press<TaskFormValues>) => {
    Analytics.track('task_created', { from: 'all-todos' });
    await saveForm(press, async () => {
      if (!(await addTask(press.values))) sayGone();
      else if (params.showToastOnAdd)
        sayAdded({
          icon: 'CheckCircle',
          title: 'Task was added',
          link: {
            text: 'View all to-dos',
            onPress: () => {
              showTodosOf(press.values.userIds);
              showTab('Todos');
            },
          },
        });
    });
  };
  return <TaskForm task={task} values={values} onSave={save} />;
}

function useAddTask() {
  const [createTask] = useCreateTaskMutation();
  const [createTaskSchedule] = useCreateTaskScheduleMutation();
  // The same for each attempt, so that none is stored twice.
  const [idempotencyKey] = useState(randomUUID);
  return async (values: TaskFormValues) => {
    if (repeats(values.when)) {
      const taskScheduleInput = { ...taskFormToTaskScheduleInput(values), idempotencyKey };
      const { data } = await surely(() =>
        createTaskSchedule({ variables: { input: { taskScheduleInput } } }),
      );
      return data?.createTaskSchedule?.taskSchedule?.id;
    }
    const taskInput = { ...taskFormToTaskInput(values), idempotencyKey };
    const { data } = await surely(() => createTask({ variables: { input: { taskInput } } }));
    return data?.createTask?.task?.id;
  };
}
