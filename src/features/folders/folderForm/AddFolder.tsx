import { useState } from 'react';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useCreateTopic } from '../create/useCreateTopic';
import { useGoToFolder } from '../create/useGoToFolder';
import { FolderForm } from './FolderForm';
import { type FolderFormValues, newFolderValues } from './folderFormValues';

export function AddFolder() {
  const [defaultValues] = useState(() => newFolderValues(reactiveCurrentUserId()));
  const { handleCreateTopic } = useCreateTopic();
  const goToFolder = useGoToFolder();
  const save = async (values: FolderFormValues) => {
    const result = await handleCreateTopic(values);
    const externalChatId = result?.data?.createDiscussion?.discussion?.externalChatId;
    if (externalChatId) goToFolder(externalChatId);
  };
  return (
    <FolderForm
      title="Add a folder"
      backButtonAnalyticsEventName="create_household_plan_aborted"
      defaultValues={defaultValues}
      onSave={save}
    />
  );
}
