import { StackActions, useNavigation } from '@react-navigation/native';
import { ActionButton } from '@/design/buttons/ActionButton';

/** Leads to an invitation to the folder, in place of the list of its people. */
export function GetInviteLink({ externalChatId }: { externalChatId: string }) {
  const navigation = useNavigation();
  return (
    <ActionButton
      variant="primaryAction"
      label="Get invite link"
      marginTop="l"
      onPress={() => navigation.dispatch(StackActions.replace('Invite', { externalChatId }))}
    />
  );
}
