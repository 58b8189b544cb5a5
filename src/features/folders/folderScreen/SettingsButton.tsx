import { Icon } from '@/shared/components/icons/Icon';
import { Text } from '@/shared/components/primitives/Text';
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
