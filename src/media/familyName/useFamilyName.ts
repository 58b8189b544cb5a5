import { useState } from 'react';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { showDialog } from '@/core/state/dialogs';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditUserMutation } from '@/graphql/operations.generated';

/** The name that stands over the tabs, and the prompt that changes it. */
export function useFamilyName() {
  const { currentUser } = useCurrentUser();
  const [editUser] = useEditUserMutation();
  const sayNotSaved = useNotSavedNotice();
  // What couldn't be saved is there to be saved again.
  const [unsaved, setUnsaved] = useState<string>();
  const familyName = currentUser?.appSetting?.foldersHeaderTitle ?? '';

  const save = async (foldersHeaderTitle: string) => {
    try {
      await editUser({ variables: { input: { user: { appSetting: { foldersHeaderTitle } } } } });
      setUnsaved(undefined);
    } catch (error) {
      setUnsaved(foldersHeaderTitle);
      sayNotSaved(error);
    }
  };

  const showEditFamilyNamePrompt = () =>
    void showDialog({
      kind: 'prompt',
      title: 'Add a family name',
      defaultValue: unsaved ?? familyName,
      buttons: [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Add', bold: true, onPress: save },
      ],
    });

  return { familyName, showEditFamilyNamePrompt };
}
