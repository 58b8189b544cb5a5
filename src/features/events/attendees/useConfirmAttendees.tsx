import { sendError } from '@/core/reporting/crashReporter';
import { OptionsMenuTitleSpacing } from '@/design/menus/OptionsMenu';
import { DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Text } from '@/design/primitives/Text';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useCreateUserDiscussionMutation } from '@/graphql/operations.generated';
import { type AttendeeCandidate, getSafeInviteDisplayName } from './candidates';

interface Folder {
  id: string;
  name: string | null;
}

/** Asks before somebody from outside the event's folder is added to it, and adds them. */
export function useConfirmAttendees(folder: Folder | undefined) {
  const [Menu, showMenu] = useOptionsMenu('modal');
  const [createUserDiscussion] = useCreateUserDiscussionMutation();
  const sayNotSaved = useNotSavedNotice();

  const show = (attendee: AttendeeCandidate, onConfirmed: () => void) => {
    const confirm = async () => {
      try {
        const input = { discussionId: folder?.id ?? '', userId: attendee.id };
        await createUserDiscussion({ variables: { input } });
        onConfirmed();
      } catch (error) {
        sendError(error);
        sayNotSaved(error);
      }
    };
    showMenu({
      TitleComponent: (
        <Text {...OptionsMenuTitleSpacing}>
          <Text fontWeight="medium">{getSafeInviteDisplayName(attendee)}</Text> must be added to the{' '}
          <Text fontWeight="medium" italic>
            "{folder?.name}"
          </Text>{' '}
          folder before being added to this event.
        </Text>
      ),
      options: [
        { title: 'Yes, add them to the folder and this event.', onPress: () => void confirm() },
        { title: DEFAULT_ESCAPE_TEXT },
      ],
    });
  };
  return [Menu, show] as const;
}
