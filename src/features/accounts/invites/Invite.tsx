import { useForm } from 'react-hook-form';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { share } from '@/core/reporting/share';
import { showAlert } from '@/core/state/dialogs';
import { removeCalendarSuggestionKey } from '@/core/state/settings';
import { Form } from '@/design/forms/Form';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { Box } from '@/design/primitives/Box';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { FoldersForm } from '../permissions/FoldersForm';
import { ShareInviteLinkButton } from './ShareInviteLinkButton';
import { useCreateInviteLink } from './useCreateInviteLink';

const InviteHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Invite family" />}
    RightAlignedComponent={<TextButton label="Cancel" useGoBack />}
  />
);
const header = <InviteHeader />;

const sayFailed = (message: string) => showAlert('Error', message, [{ text: 'Try again' }]);

/** Makes a link that gives whoever opens it some of the user's folders. */
export function Invite() {
  useScreenHeader(header);
  const close = useCloseScreen();
  const { discussion } = useDiscussionByExternalChatId();
  const { createInviteLink } = useCreateInviteLink();
  const [MeasuredFooter, footer] = useMeasuredView();
  const form = useForm<{ discussionIds: string[] }>({
    defaultValues: { discussionIds: discussion ? [discussion.id] : [] },
  });

  const shareLink = async ({ discussionIds }: { discussionIds: string[] }) => {
    const invite = await createInviteLink({ discussionIds });
    if (!invite?.url) {
      sayFailed('We could not create an invite link. Please try again.');
      return;
    }
    if ((await share(invite.url, 'InviteToken')) === 'failed') {
      sayFailed('Your invite link was not shared. Please try again.');
      return;
    }
    removeCalendarSuggestionKey('add-family');
    close();
  };
  return (
    <Form form={form} onSubmit={shareLink}>
      <Box flex={1} backgroundColor="white">
        <FoldersForm bottomAffordance={footer?.height} />
        <MeasuredFooter withoutStyle position="absolute" bottom={0} left={0} right={0}>
          <ShareInviteLinkButton />
        </MeasuredFooter>
      </Box>
    </Form>
  );
}
