import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import type { IsCurrent } from '@/design/forms/Form';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { useGoBack } from '@/design/headers/useGoBack';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useStayWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type DiscussionInfoWithoutEventsFragment,
  useDiscussionsQuery,
} from '@/graphql/operations.generated';
import { isOwnFolder } from '../data/folderActions';
import { FolderForm } from './FolderForm';
import { FooterButtons } from './FooterButtons';
import { type FolderFormValues, toFolderFormValues } from './folderFormValues';
import { useCanLeaveFolder } from './useCanLeaveFolder';
import { useEditFolder } from './useEditFolder';

export function EditFolder() {
  const { externalChatId } = useRoute<RouteProp<Routes, 'EditFolder'>>().params;
  const { data } = useDiscussionsQuery({
    variables: { streamChannelIds: [externalChatId] },
  });
  const found = data?.discussions?.[0];
  const [folder, setFolder] = useState(found);
  if (found && found !== folder) setFolder(found);
  useStayWhenGone(externalChatId, folder !== undefined, undefined, data !== undefined && !found);
  if (!folder?.id) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <FolderSettings folder={folder} externalChatId={externalChatId} />;
}

interface FolderSettingsProps {
  folder: DiscussionInfoWithoutEventsFragment;
  externalChatId: string;
}

function FolderSettings({ folder, externalChatId }: FolderSettingsProps) {
  const userId = reactiveCurrentUserId();
  const defaultValues = toFolderFormValues(folder, userId);
  const canLeave = useCanLeaveFolder(folder.users);
  const { handleEditFolder } = useEditFolder();
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();

  const save = async (values: FolderFormValues, changed: Partial<FolderFormValues>, isCurrent: IsCurrent) => {
    const to = `${values.emoji} ${values.name}`.trim();
    Analytics.track('folders_rename_folder', { from: folder.name, to });
    try {
      await handleEditFolder(folder.id, values, changed);
      if (isCurrent()) goBack();
    } catch (error) {
      sendError(error);
      sayNotSaved(error);
    }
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
            isOwner={isOwnFolder(folder)}
            showLeaveButton={canLeave}
          />
        }
      />
      <ConfirmAction />
    </>
  );
}
