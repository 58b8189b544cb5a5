import { showAlert } from '@/core/state/dialogs';

export function groupChatAlert(onPress: () => void): void {
  showAlert("Group chat can't be started", 'You must add family to this folder to start a group chat.', [
    { text: 'Add family to folder', onPress },
    { text: 'Cancel' },
  ]);
}
