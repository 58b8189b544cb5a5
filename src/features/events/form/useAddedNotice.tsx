import type { GlyphName } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';

interface AddedNotice {
  icon: GlyphName;
  title: string;
  linkText: string;
  onPress: () => void;
}

/** Says that something was added from outside its list, and leads to it. */
export function useAddedNotice() {
  const { notify, clearAll } = useNotificationContext();
  return ({ icon, title, linkText, onPress }: AddedNotice): void => {
    notify({
      icon,
      iconColor: 'white',
      textColor: 'white',
      title,
      description: (
        <Text variant="metadata-m" color="white" underline>
          {linkText}
        </Text>
      ),
      shouldPersist: true,
      onPress: () => {
        clearAll();
        onPress();
      },
    });
  };
}
