import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { ActionButton } from '@/design/buttons/ActionButton';

export function DeleteAccountButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <ActionButton
      variant="destructiveAction"
      label="Delete my account"
      labelColor="ctaDestructiveText"
      onPress={() => navigation.navigate('SettingsStack', { screen: 'ConfirmDeleteAccount' })}
    />
  );
}
