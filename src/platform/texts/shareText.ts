import { Share } from 'react-native';

export interface ShareOutcome {
  action: 'shared' | 'dismissed' | 'copied' | 'impossible';
  activityType?: string | undefined;
}

/** Opens the system's share sheet. */
export async function shareText(message: string): Promise<ShareOutcome> {
  const { action, activityType } = await Share.share({ message }, { tintColor: 'black' });
  return action === Share.dismissedAction
    ? { action: 'dismissed' }
    : { action: 'shared', activityType: activityType ?? undefined };
}
