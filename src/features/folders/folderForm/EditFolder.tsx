import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { useGoBack } from '@/design/headers/useGoBack';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type DiscussionInfoWithoutEventsFragment,
  useDiscussionsQuery,
} from '@/graphql/operations.generated';
import { FolderForm } from './FolderForm';
import { FooterButtons } from './FooterButtons';
import { type FolderFormValues, toFolderFormValues } from './folderFormValues';
import { useEditFolder } from './useEditFolder';

export function EditFolder() {
  const { externalChatId } = useRoute<RouteProp<Routes, 'EditFolder'>>().params;
  const { data } = useDiscussionsQuery({
    variables: { streamChannelIds: [externalChatId] },
  });
  const folder = data?.discussions?.[0];
  if (!folder?.id) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <FolderSettings folder={folder} externalChatId={externalChatId} />;
}

interface FolderSettingsProps {
  folder: DiscussionInfoWithoutEventsFragment;
  externalChatId: string;
}

function FolderSettings({ folder, externalChatId }: FolderSettingsProps) {
  const userId = reactiveCurrentUserId();
  const [defaultValues] = useState(() => toFolderFormValues(folder, userId));
  const { handleEditFolder } = useEditFolder();
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();

  const save = async (values: FolderFormValues) => {
    const to = `${values.emoji} ${values.name}`.trim();
    Analytics.track('folders_rename_folder', { from: folder.name, to });
    if (await handleEditFolder(folder.id, values)) goBack();
    else sayNotSaved();
  };
  return (
    <>
      <FolderForm
        title="Folder settings"
        externalChatId={externalChatId}
        defaultValues={defaultValues}
        onLeaveDirtyForm={() => showConfirmAction()}
        onSave={save}
        FooterButtons={
          <FooterButtons
            discussionId={folder.id}
            externalChatId={externalChatId}
            discussionName={defaultValues.name}
            isOwner={folder.owner?.id === userId}
            showLeaveButton={(folder.users?.length ?? 0) > 1}
          />
        }
      />
      <ConfirmAction />
    </>
  );
}
