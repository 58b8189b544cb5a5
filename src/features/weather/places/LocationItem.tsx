import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Text } from '@/design/primitives/Text';

export function LocationItem({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <TouchableRow
      paddingHorizontal={useSurfaceAwareGutters()}
      paddingVertical="s"
      columnGap="xs"
      onPress={onPress}
    >
      <Icon name="LocationDot" size={18} />
      <Text fullWidth>{name}</Text>
      <Icon name="PlusSign" size={16} />
    </TouchableRow>
  );
}
