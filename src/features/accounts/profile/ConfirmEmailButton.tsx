import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useWatch } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { ActionButton } from '@/design/buttons/ActionButton';

/** Stands there until the address is confirmed. */
export function ConfirmEmailButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const isConfirmed: boolean = useWatch({ name: 'emailConfirmed' });
  if (isConfirmed) return null;
  return (
    <ActionButton
      variant="secondaryAction"
      label="Please confirm your email address"
      labelColor="ctaPrimaryText"
      onPress={() => navigation.navigate('ConfirmUserAccount')}
    />
  );
}
