import { useRoute } from '@react-navigation/native';
import { createRetryKeys } from '@/core/data/useRetryKeys';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { useGoToFolder } from '../create/useGoToFolder';
import { useInstallPlan } from './useInstallPlan';

type InstallStatus = 'installing' | 'waiting';

/** A failure may close the screen: whoever tries again does so on another one. */
const once = createRetryKeys();

/** Installs the template whose button was pressed and opens the new folder. */
export function useOnPressFolderTemplate() {
  const { handleInstallPlan } = useInstallPlan();
  const isOwnScreen = useRoute().name === 'FolderTemplates';
  const goBack = useGoBack();
  const goToFolder = useGoToFolder();
  const onPress = (planId: string, setStatus: (status: InstallStatus) => void) => async () => {
    const userId = reactiveCurrentUserId();
    if (!userId) return;
    setStatus('installing');
    try {
      const result = await once(planId, (key) => handleInstallPlan(planId, [userId], key));
      const folder = result?.data?.installPlan?.discussion;
      if (folder?.externalChatId) goToFolder(folder.externalChatId);
    } catch (error) {
      sendError(error);
      showAlert("The folder couldn't be added", 'Please try again when you are connected.');
      if (isOwnScreen) goBack();
    }
    setStatus('waiting');
  };
  return { onPress };
}
