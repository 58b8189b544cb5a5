import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import type { Routes } from '@/app/navigation/routes';
import { type ReminderFormValues, toReminderFormValues } from '@/app/notifications/folderReminder';
import { sendError } from '@/app/reporting/crashReporter';
import { reactiveCurrentUserId } from '@/app/state/reactiveVariables';
import { Form } from '@/shared/components/forms/Form';
import { KeyboardScrollView } from '@/shared/components/forms/KeyboardScrollView';
import { HeaderFormButtons } from '@/shared/components/headers/HeaderFormButtons';
import { useGoBack } from '@/shared/components/headers/useGoBack';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { useNotSavedNotice } from '@/shared/components/toasts/useNotSavedNotice';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { FolderReminderForm } from './FolderReminderForm';
import { useEditFolderReminder } from './useEditFolderReminder';

/** The weekly reminder of a folder, or of one that is still to be made. */
export function FolderReminder() {
  const { reminderInputOverride: given } = useRoute<RouteProp<Routes, 'FolderReminder'>>().params ?? {};
  const { discussion } = useDiscussionByExternalChatId();
  const form = useForm<ReminderFormValues>({
    defaultValues: given
      ? { ...given, time: new Date(given.time) }
      : toReminderFormValues(reactiveCurrentUserId(), discussion?.name, discussion?.reminder),
  });
  const { handleEditFolderReminder } = useEditFolderReminder();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const save = async (values: ReminderFormValues) => {
    try {
      await handleEditFolderReminder(values, discussion?.id);
      goBack();
    } catch (error) {
      sendError(error);
      sayNotSaved();
    }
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
