import { useState } from 'react';
import { errorSentence } from '@/core/data/errors';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { showAlert } from '@/core/state/dialogs';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { FlatList } from '@/design/scrolling/FlatList';
import { FolderSelectItem } from '@/features/folders/FolderSelectItem';
import { InviteFooterButtons } from './InviteFooterButtons';
import { InviteListHeader } from './InviteListHeader';
import { useInviteByToken } from './useInviteByToken';

export function AcceptOrDecline() {
  const close = useCloseScreen();
  const { invite, acceptInvite, declineInvite } = useInviteByToken();
  const [isAnswering, setIsAnswering] = useState(false);

  const answer = async (send: typeof acceptInvite) => {
    setIsAnswering(true);
    const [succeeded, error] = await send();
    setIsAnswering(false);
    if (!succeeded) {
      showAlert(error instanceof Error ? errorSentence(error) : String(error));
      return;
    }
    close();
  };

  if (!invite) return null;
  return (
    <Box flex={1}>
      <FlatList
        data={invite.discussions}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingHorizontal="none">
            <FolderSelectItem discussion={item} />
          </SurfaceAwareContainer>
        )}
        ListHeaderComponent={<InviteListHeader invite={invite} />}
        showsVerticalScrollIndicator={false}
      />
      <ScreenFooter>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          <InviteFooterButtons
            disabled={isAnswering}
            onPressAccept={() => answer(acceptInvite)}
            onPressDecline={() => answer(declineInvite)}
          />
        </SurfaceAwareContainer>
      </ScreenFooter>
    </Box>
  );
}
