import { showAlert } from '@/core/state/dialogs';
import type { NotificationInput } from '@/design/toasts/Notification';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { TestRows } from './TestRows';

const SAMPLES: readonly (NotificationInput & { title: string })[] = [
  {
    title: 'Debugging notification',
    description: 'This is a disappearing notification',
    icon: 'CheckCircleFilled',
    iconColor: 'white',
    textColor: 'white',
    dismissDelayMs: 4000,
  },
  {
    title: 'Error notification',
    description: 'Some kind of error happened!',
    icon: 'Trash',
    iconColor: 'white',
    textColor: 'white',
    backgroundColor: 'red',
    shouldPersist: true,
  },
  {
    title: 'No manual dismiss',
    description: 'Disappear without manual dismiss option',
    icon: 'Smile',
    iconColor: 'primary',
    textColor: 'primary',
    backgroundColor: 'copper',
    allowManualDismiss: false,
  },
  {
    title: 'UGLY as sin',
    description: 'Custom colours everywhere!',
    icon: 'ExclamationCircle',
    iconColor: 'artichoke',
    textColor: 'red',
    backgroundColor: 'blueLightest',
  },
  {
    title: 'Additional functionality',
    description: 'We can UNDO with these too',
    icon: 'HandWaveFilled',
    iconColor: 'white',
    textColor: 'white',
    reactionButtonLabel: 'Undo',
    reaction: () => showAlert('Operation successful!'),
  },
  {
    title: 'More Additional functionality',
    description: 'We can pass any extra functionality',
    icon: 'HeartFilled',
    iconColor: 'blue',
    textColor: 'blue',
    backgroundColor: 'whiteDarkest',
    reactionButtonLabel: 'Do A Thing',
    reaction: () => showAlert('Additional functionality happened here.'),
  },
];

/** Shows a notice of every kind. */
export function TestInAppNotification() {
  const { notify } = useNotificationContext();
  return (
    <TestRows
      header="Tap the options below to display the appropriate in-app notification."
      rows={SAMPLES.map((options) => ({ label: options.title, onPress: () => notify(options) }))}
    />
  );
}
