import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { EllipsisButton } from '@/design/headers/EllipsisButton';
import { OptionsPopover } from '@/design/menus/OptionsPopover';
import { SortOptionSelector } from './SortOptionSelector';

const ActivationButton = ({ onPress }: { onPress: () => void }) => (
  <EllipsisButton size={7.5} spacing="xxxs" filled={false} onPress={onPress} />
);

export function OptionsButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <OptionsPopover
      ActivationButton={ActivationButton}
      options={[
        { CustomComponent: SortOptionSelector },
        { label: 'Edit custom sort', onPress: () => navigation.navigate('RearrangeStarred') },
      ]}
    />
  );
}
