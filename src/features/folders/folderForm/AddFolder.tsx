import { type RouteProp, useRoute } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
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
  const closeScreen = useCloseScreen();
  const { isNeeded = false } = useRoute<RouteProp<Routes, 'AddFolder'>>().params ?? {};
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
        if (isNeeded) closeScreen();
        else if (externalChatId) goToFolder(externalChatId);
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
