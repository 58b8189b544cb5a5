import { useCurrentUser } from '@/core/data/useCurrentUser';
import { showDialog } from '@/core/state/dialogs';
import { useEditUserMutation } from '@/graphql/operations.generated';

/** The name that stands over the tabs, and the prompt that changes it. */
export function useFamilyName() {
  const { currentUser } = useCurrentUser();
  const [editUser] = useEditUserMutation();
  const familyName = currentUser?.appSetting?.foldersHeaderTitle ?? '';

  const save = async (foldersHeaderTitle: string) => {
    // The profile travels along, and without a loaded user its names would be lost.
    if (!currentUser) return;
    const { avatarUrl, firstName, lastName } = currentUser;
    const user = {
      avatarUrl,
      firstName: firstName ?? '',
      lastName: lastName ?? '',
      appSetting: { foldersHeaderTitle },
    };
    try {
      await editUser({ variables: { input: { user } } });
    } catch (error) {
      console.warn('The family name could not be saved', error);
    }
  };

  const showEditFamilyNamePrompt = () =>
    void showDialog({
      kind: 'prompt',
      title: 'Add a family name',
      defaultValue: familyName,
      buttons: [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Add', bold: true, onPress: save },
      ],
    });

  return { familyName, showEditFamilyNamePrompt };
}
