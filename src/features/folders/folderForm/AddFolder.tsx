import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import type { Press } from '@/design/forms/formMemory';
import { useCreateTopic } from '../create/useCreateTopic';
import { useGoToFolder } from '../create/useGoToFolder';
import { FolderForm } from './FolderForm';
import { type FolderFormValues, newFolderValues } from './folderFormValues';

export function AddFolder() {
  const [defaultValues] = useState(() => newFolderValues(reactiveCurrentUserId()));
  const { createTopic, sayNotCreated } = useCreateTopic();
  const goToFolder = useGoToFolder();
  // The same for each save, so that a further one changes the folder.
  const [idempotencyKey] = useState(randomUUID);
  const save = (press: Press<FolderFormValues>) =>
    press.save(() => createTopic({ ...press.values, idempotencyKey }), {
      tell(error) {
        sayNotCreated(error);
        return () => {};
      },
      close(result) {
        const externalChatId = result?.data?.createDiscussion?.discussion?.externalChatId;
        if (externalChatId) goToFolder(externalChatId);
      },
    });
  return (
    <FolderForm
      title="Add a folder"
      backButtonAnalyticsEventName="create_household_plan_aborted"
      defaultValues={defaultValues}
      onSave={save}
    />
  );
}
