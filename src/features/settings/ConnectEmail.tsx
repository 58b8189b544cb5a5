import { NYLAS_AUTHENTICATED_URI } from '@/core/config/constants';
import { useGetAuthenticatedWebviewUrl } from '@/core/data/useGetAuthenticatedWebviewUrl';
import { openOutside } from '@/core/navigation/openOutside';
import { sendError } from '@/core/reporting/crashReporter';
import { TextButton } from '@/design/buttons/TextButton';
import { ScrollView } from '@/design/scrolling/ScrollView';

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
