import { showAlert, showDialog } from '@/core/state/dialogs';
import { shareText } from '@/platform/texts/shareText';
import { Analytics } from './analytics';
import { sendError } from './crashReporter';

/** Lets people send a text to somebody. `shared` says in the statistics what it was. */
export async function share(message: string, shared?: string): Promise<'shared' | 'dismissed' | 'failed'> {
  try {
    const { action, activityType } = await shareText(message);
    if (action === 'dismissed') {
      Analytics.track('share_dismissed');
      return 'dismissed';
    }
    if (action === 'copied')
      showAlert('Copied', 'The text is on your clipboard. Paste it wherever you like.');
    if (action === 'impossible')
      showDialog({
        kind: 'prompt',
        title: 'Copy this text',
        message: 'Then paste it wherever you like.',
        defaultValue: message,
        buttons: [{ text: 'Done' }],
      });
    Analytics.track('shared', { shared, activityType });
    return 'shared';
  } catch (error) {
    sendError(error);
    return 'failed';
  }
}
