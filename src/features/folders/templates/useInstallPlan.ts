import { Analytics } from '@/core/reporting/analytics';
import { useInstallPlanMutation } from '@/graphql/operations.generated';
import { useOpenPendingTool } from '../create/useOpenPendingTool';
import { saveUnseenExternalChatIds } from '../data/unseenFolders';

/** Makes a folder of a template. Without a result there is none to open: a tool that waited for it is open already. */
export function useInstallPlan() {
  const [installPlan] = useInstallPlanMutation();
  const openPendingTool = useOpenPendingTool();
  const handleInstallPlan = async (
    planId: string,
    userIds: string[],
    idempotencyKey: string,
    fromOnboarding?: boolean,
  ) => {
    const result = await installPlan({
      variables: { input: { planId, userIds, idempotencyKey, fromOnboarding } },
    });
    const folder = result.data?.installPlan?.discussion;
    if (folder) {
      Analytics.track('folders_install_suggested_folder', { name: folder.name });
      Analytics.track('install_plan', { planId });
      if (folder.externalChatId) saveUnseenExternalChatIds(folder.externalChatId);
      if (await openPendingTool(folder)) return undefined;
    }
    return result;
  };
  return { handleInstallPlan };
}
