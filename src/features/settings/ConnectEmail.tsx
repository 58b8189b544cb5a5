import { ScrollView } from 'react-native';
import { NYLAS_AUTHENTICATED_URI } from '@/core/config/constants';
import { openOutside } from '@/core/navigation/openOutside';
import { sendError } from '@/core/reporting/crashReporter';
import { TextButton } from '@/design/buttons/TextButton';
import { useCreateAuthenticatedWebviewTokenMutation } from '@/graphql/operations.generated';

/** For pages of the server that know who opens them: each address holds a token that works once. */
export function useGetAuthenticatedWebviewUrl() {
  const [createToken] = useCreateAuthenticatedWebviewTokenMutation();
  return async (builder: (token: string) => string): Promise<string> => {
    const { data } = await createToken();
    return builder(data?.createAuthenticatedWebviewToken?.authenticatedWebviewToken ?? '');
  };
}

/** Leads to the page on which a mailbox is connected. */
export function ConnectEmail() {
  const buildAuthenticatedUrl = useGetAuthenticatedWebviewUrl();
  const connect = () => openOutside(buildAuthenticatedUrl(NYLAS_AUTHENTICATED_URI)).catch(sendError);
  return (
    <ScrollView>
      <TextButton label="Connect" paddingVertical="m" onPress={connect} />
    </ScrollView>
  );
}
