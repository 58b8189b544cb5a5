import { showAlert } from '@/core/state/dialogs';
import { openWebPage } from '@/platform/network/openWebPage';

/** Opens a page beside the app. To be called in the press itself, also while its address is still being asked for. */
export async function openOutside(address: Promise<string>): Promise<void> {
  const isOpen = await openWebPage(address);
  if (!isOpen) showAlert("The page couldn't be opened", 'Please allow windows for this page and try again.');
}
