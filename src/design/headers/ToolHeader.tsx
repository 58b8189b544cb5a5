import { useReactiveVar } from '@apollo/client/react';
import { useNavigationState, useRoute } from '@react-navigation/native';
import { DEFAULT_TOOL_TITLE, FontScale } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { reactiveListInputFocused } from '@/core/state/reactiveVariables';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { useDiscussionsInfoByExternalChatIdQuery } from '@/graphql/operations.generated';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { BackTextButton } from './BackTextButton';
import { CloseKeyboardButton } from './CloseKeyboardButton';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { TextButton } from './TextButton';

export interface ToolHeaderProps
  extends Pick<ScreenHeaderProps, 'titleWidthRatio' | 'LeftAlignedComponent' | 'RightAlignedComponent'> {
  name?: string | null | undefined;
  toolType?: string | undefined;
  onPressTitle?: (() => void) | undefined;
  /** Without it there is no "Options" button. */
  onPressOptions?: (() => void) | undefined;
  /** Instead of going back. */
  onPressBack?: (() => void) | undefined;
  /** Runs once the keyboard has been closed by the header. */
  onPressCloseKeyboard?: (() => void) | undefined;
}

/** The folder's name where the back button leads to the folder. */
function useBackLabel() {
  const { key } = useRoute();
  const beneath = useNavigationState(
    ({ routes }) => routes[routes.findIndex((route) => route.key === key) - 1],
  );
  const isFolder = beneath?.name === 'Folder';
  const { externalChatId } = (beneath?.params ?? {}) as Routes['Folder'] & object;
  const { data } = useDiscussionsInfoByExternalChatIdQuery({
    variables: { streamChannelIds: externalChatId ? [externalChatId] : [] },
    skip: !externalChatId || !isFolder,
  });
  return isFolder ? extractEmojiFromName(data?.discussions?.[0]?.name ?? '').name : 'Back';
}

export function ToolHeader({
  name,
  toolType,
  onPressTitle,
  onPressOptions,
  onPressBack,
  onPressCloseKeyboard,
  titleWidthRatio = 2,
  LeftAlignedComponent,
  RightAlignedComponent,
}: ToolHeaderProps) {
  const isTyping = useReactiveVar(reactiveListInputFocused);
  const isUnnamed = name === DEFAULT_TOOL_TITLE;
  const back = <BackTextButton label={useBackLabel()} onPress={onPressBack} />;
  const options = onPressOptions && <TextButton label="Options" onPress={onPressOptions} />;
  return (
    <ScreenHeader
      variant="centeredTitle"
      titleWidthRatio={name ? titleWidthRatio : 0}
      LeftAlignedComponent={LeftAlignedComponent ?? back}
      TitleComponent={
        name ? (
          <Button maxWidth="100%" onPress={onPressTitle}>
            <Box maxWidth="100%">
              <Text
                fontWeight="bold"
                numberOfLines={1}
                maxFontSizeMultiplier={FontScale.Point1}
                textAlign="center"
                color={isUnnamed ? 'ctaPrimaryText' : 'softBlack'}
              >
                {isUnnamed ? 'Add title' : name}
              </Text>
              {toolType && (
                <Text variant="microtext" color="greyDarkest" textAlign="center">
                  {getReadableToolType(toolType)}
                </Text>
              )}
            </Box>
          </Button>
        ) : undefined
      }
      RightAlignedComponent={
        RightAlignedComponent ?? (isTyping ? <CloseKeyboardButton onPress={onPressCloseKeyboard} /> : options)
      }
    />
  );
}
