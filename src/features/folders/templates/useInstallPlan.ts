import { Analytics } from '@/app/reporting/analytics';
import { sendError } from '@/app/reporting/crashReporter';
import { CurrentUserDocument, useInstallPlanMutation } from '@/graphql/operations.generated';
import { saveUnseenExternalChatIds } from '../data/unseenFolders';

/** Makes a folder of a template. */
export function useInstallPlan() {
  const [installPlan, { client }] = useInstallPlanMutation();
  const handleInstallPlan = async (
    planId: string,
    userIds: string[],
    idempotencyKey: string,
    fromOnboarding?: boolean,
  ) => {
    const result = await installPlan({
      variables: { input: { planId, userIds, idempotencyKey, fromOnboarding } },
    });
    client.refetchQueries({ include: [CurrentUserDocument] }).catch(sendError);
    const folder = result.data?.installPlan?.discussion;
    if (folder) {
      Analytics.track('folders_install_suggested_folder', { name: folder.name });
      Analytics.track('install_plan', { planId });
      if (folder.externalChatId) saveUnseenExternalChatIds(folder.externalChatId);
    }
    return result;
  };
  return { handleInstallPlan };
}
