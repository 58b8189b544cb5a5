import { Icon } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';
import { ActionButton } from './ActionButton';

export function SettingsButton({ onPress }: { onPress: () => void }) {
  return (
    <ActionButton onPress={onPress}>
      <Icon name="Gear" size={16} />
      <Text variant="subtext" fontWeight="medium">
        Settings
      </Text>
    </ActionButton>
  );
}
