import { CommonActions } from '@react-navigation/native';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Analytics } from '@/core/reporting/analytics';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';
import type { FeedActivity } from './emptyActivity';

function targetOf({
  list,
  items,
}: FeedActivity): { id: string; type: string | null | undefined } | undefined {
  const [first, ...others] = items ?? [];
  if (list?.id) return { id: list.id, type: list.type ?? first?.itemType };
  if (first?.itemType === 'Note' && first.itemId && others.length === 0)
    return { id: first.itemId, type: 'Note' };
  return undefined;
}

/** Opens where something happened. From there, the way back leads to the folder and then to the Inbox. */
export function openActivity(activity: FeedActivity): void {
  const externalChatId = activity.discussion?.externalChatId;
  if (!externalChatId || !navigationRef.isReady()) return;
  const target = targetOf(activity);
  if (!target) {
    navigationRef.navigate('Discussion', { externalChatId });
    return;
  }
  const { screen, params } = getScreenAndParamsByItemType(externalChatId, target.id, target.type);
  Analytics.track('tap_activity_feed_item', { type: activity.items?.[0]?.itemType });
  const folder = { name: 'Discussion', params: { externalChatId } };
  const tool = { ...folder, state: { routes: [{ name: screen, params }] } };
  const routes = [{ name: 'Dashboard', state: { routes: [{ name: 'MessagesStack' }] } }, folder];
  if (canOpenInFolder(screen)) routes.push(tool);
  navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}
