import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { type ReminderFormValues, remindedIds, toReminderFormValues } from '@/core/reminders/folderReminder';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Form } from '@/design/forms/Form';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { FolderReminderForm } from './FolderReminderForm';
import { useEditFolderReminder } from './useEditFolderReminder';

/** The weekly reminder of a folder, or of one that is still to be made. */
export function FolderReminder() {
  const { reminderInputOverride: given } = useRoute<RouteProp<Routes, 'FolderReminder'>>().params ?? {};
  // Knows what was saved here at once, not only when it has been read again.
  const { discussion } = useDiscussionByExternalChatId({ fetchPolicy: 'cache-and-network' });
  const form = useFollowingForm<ReminderFormValues>({
    values: toReminderFormValues(reactiveCurrentUserId(), discussion?.name, discussion?.reminder),
    ...(given && { defaultValues: { ...given, time: new Date(given.time) } }),
  });
  const { handleEditFolderReminder } = useEditFolderReminder();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const save = (values: ReminderFormValues) => {
    const before = discussion && remindedIds(discussion.reminder, discussion.reminder?.users);
    const action = () => handleEditFolderReminder(values, discussion?.id, before);
    return form.press(values).save(action, { tell: sayNotSaved, close: goBack });
  };
  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons variant="modalCenteredTitle" title="Reminder" leftButtonLabel="Cancel" />
      <Box flex={1} backgroundColor="white">
        <KeyboardScrollView>
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
            <FolderReminderForm discussionId={discussion?.id} />
          </SurfaceAwareContainer>
        </KeyboardScrollView>
      </Box>
    </Form>
  );
}
