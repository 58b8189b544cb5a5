import type { GlyphName } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';

interface AddedNotice {
  icon: GlyphName;
  title: string;
  /** Where it can be seen, if that screen exists. */
  link?: { text: string; onPress: () => void } | undefined;
}

/** Says that something was added from outside its list, and leads to it. */
export function useAddedNotice() {
  const { notify, clearAll } = useNotificationContext();
  return ({ icon, title, link }: AddedNotice): void => {
    notify({
      icon,
      iconColor: 'white',
      textColor: 'white',
      title,
      shouldPersist: true,
      ...(link && {
        description: (
          <Text variant="metadata-m" color="white" underline>
            {link.text}
          </Text>
        ),
        onPress: () => {
          clearAll();
          link.onPress();
        },
      }),
    });
  };
}
