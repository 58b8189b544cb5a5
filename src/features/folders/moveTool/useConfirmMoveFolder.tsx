import { StackActions, useNavigation } from '@react-navigation/native';
import { errorSentence } from '@/core/data/errors';
import { openRoute } from '@/core/navigation/navigationRef';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { useMoveTool } from './useMoveTool';

interface Folder {
  id: string;
  name: string | null;
  externalChatId: string | null;
}

/** Gives the sheet to draw, and what asks with it whether a tool may go to a folder: nothing while it loads. */
export function useConfirmMoveFolder(id: string, type: StackItemTypeEnum) {
  const navigation = useNavigation();
  const [ConfirmSheet, show, hide] = useOptionsMenu('modal');
  const { notify, clearAll } = useNotificationContext();
  const sayNotMoved = useNotSavedNotice('Not moved');
  const moveTool = useMoveTool(id, type);
  const kind = getReadableToolType(type).toLowerCase();

  const tellSuccess = ({ name, externalChatId }: Folder) =>
    notify({
      shouldPersist: true,
      icon: getIconNameByToolType(type),
      iconColor: 'white',
      textColor: 'white',
      TitleComponent: (
        <Text color="white" lineHeight={18}>
          Your {kind} has been moved to your{' '}
          <Text color="white" lineHeight={18} style={{ textDecorationLine: 'underline' }}>
            {extractEmojiFromName(name ?? '').name}
          </Text>{' '}
          folder.
        </Text>
      ),
      onPress: () => {
        clearAll();
        if (externalChatId) openRoute('Discussion', { externalChatId }, { alone: true });
      },
    });
  const tellFailure = (error: unknown) =>
    notify({
      shouldPersist: true,
      backgroundColor: 'error',
      icon: 'ExclamationCircleOutline',
      iconColor: 'white',
      textColor: 'white',
      TitleComponent: (
        <Text variant="subtext" color="white">
          <Text variant="subtext" color="white" fontWeight="bold">
            Oops!
          </Text>{' '}
          {errorSentence(error)}
        </Text>
      ),
    });

  const handleMoveFolder = async (folder: Folder) => {
    try {
      await moveTool?.(folder.id);
      tellSuccess(folder);
    } catch (error) {
      // A note that somebody changed meanwhile stays where it is, and so does the picker.
      if (type === 'Note') {
        sendError(error);
        sayNotMoved(error);
        return;
      }
      tellFailure(error);
    }
    Analytics.track('move_tool', { type });
    // Somebody who has closed the picker meanwhile isn't called back from the tool.
    if (navigation.isFocused()) navigation.dispatch(StackActions.popToTop());
  };

  const showConfirmMoveFolder = (folder: Folder) =>
    show({
      subtitle: `Confirm that you would like to move this ${kind} to your ${extractEmojiFromName(folder.name ?? '').name} folder.`,
      options: [
        {
          title: `Yes, move this ${kind}`,
          onPress: () => void handleMoveFolder(folder),
        },
        { title: DEFAULT_ESCAPE_TEXT },
      ],
    });
  return [ConfirmSheet, moveTool && showConfirmMoveFolder, hide] as const;
}
