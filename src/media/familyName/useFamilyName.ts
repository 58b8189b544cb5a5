import { useCurrentUser } from '@/core/data/useCurrentUser';
import { onLogout } from '@/core/session/logout';
import { showDialog } from '@/core/state/dialogs';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { createValueCell } from '@/design/primitives/createValueCell';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditUserMutation } from '@/graphql/operations.generated';

/** What couldn't be saved is there to be saved again, wherever the prompt is opened. */
const unsaved = createValueCell<string | undefined>(undefined);
onLogout(() => unsaved.write(undefined));

/** The name that stands over the tabs, and the prompt that changes it. */
export function useFamilyName() {
  const { currentUser } = useCurrentUser();
  const [editUser] = useEditUserMutation();
  const sayNotSaved = useNotSavedNotice();
  const familyName = currentUser?.appSetting?.foldersHeaderTitle ?? '';

  const save = async (foldersHeaderTitle: string) => {
    // The profile travels along, as it is by now: it may have changed while the prompt stood open.
    const latest = reactiveCurrentUser();
    // Without a loaded user its names would be lost.
    if (!latest) return;
    const { avatarUrl, firstName, lastName } = latest;
    const user = {
      avatarUrl,
      firstName: firstName ?? '',
      lastName: lastName ?? '',
      appSetting: { foldersHeaderTitle },
    };
    try {
      await editUser({ variables: { input: { user } } });
      unsaved.write(undefined);
    } catch (error) {
      unsaved.write(foldersHeaderTitle);
      sayNotSaved(error);
    }
  };

  const showEditFamilyNamePrompt = () =>
    void showDialog({
      kind: 'prompt',
      title: 'Add a family name',
      defaultValue: unsaved.read() ?? familyName,
      buttons: [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Add', bold: true, onPress: save },
      ],
    });

  return { familyName, showEditFamilyNamePrompt };
}
