import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import type { Press } from '@/design/forms/formMemory';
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
import { toEditDiscussionInput, useEditFolder } from './useEditFolder';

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

  const save = (press: Press<FolderFormValues>) => {
    const to = `${press.values.emoji} ${press.values.name}`.trim();
    Analytics.track('folders_rename_folder', { from: folder.name, to });
    return press.save(() => handleEditFolder(folder.id, press), { tell: sayNotSaved, close: goBack });
  };
  return (
    <>
      <FolderForm
        title="Folder settings"
        externalChatId={externalChatId}
        defaultValues={defaultValues}
        onLeaveDirtyForm={() => showConfirmAction()}
        toInput={toEditDiscussionInput}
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
