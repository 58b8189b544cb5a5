import { useRef } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import { TOOL_KINDS } from '@/core/config/toolKinds';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { Box } from '@/design/primitives/Box';
import { ScreenTitleText } from '@/design/primitives/ScreenTitleText';
import { Text } from '@/design/primitives/Text';
import { textVariants } from '@/design/theme/variants';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditList } from '@/features/tools/useEditList';
import type { ListTypeEnum } from '@/graphql/operations.generated';

interface ListNameProps {
  /** Not known yet while undefined: then it keeps the place free. */
  name?: string | null | undefined;
  listId: string | undefined;
  listType: ListTypeEnum;
}

const HEIGHT = textVariants['headline-l'].lineHeight + textVariants.default.lineHeight;

/** The name of an open list. A press renames it. */
export function ListName({ name, listId, listType }: ListNameProps) {
  const prompt = useRef<NativePromptHandle>(null);
  const { handleEditList } = useEditList({ listType });
  const sayNotSaved = useNotSavedNotice();
  if (name === undefined) return <Box minHeight={HEIGHT} />;
  const shownName = name ?? DEFAULT_TOOL_TITLE;
  const rename = (text: string) => {
    if (text && listId) handleEditList(listId, text).catch(sayNotSaved);
  };
  return (
    <Box minHeight={HEIGHT}>
      <Button
        alignSelf="flex-start"
        maxWidth="100%"
        accessibilityLabel={`Rename ${shownName}`}
        onPress={() => prompt.current?.show()}
      >
        <Box variant="basicRow" columnGap="xs" maxWidth="100%">
          <ScreenTitleText flexShrink={1} numberOfLines={1} ellipsizeMode="tail">
            {shownName}
          </ScreenTitleText>
          <Icon name="Pen" size={15} color="ctaPrimaryText" />
        </Box>
      </Button>
      <Text color="greyDarkest" fontWeight="medium">
        {TOOL_KINDS[listType].listLabel ?? 'To-do list'}
      </Text>
      <NativePrompt
        ref={prompt}
        title="Rename this list"
        showTextInput
        textInputValue={shownName}
        cancelButtonLabel="Cancel"
        acceptButtonLabel="Save"
        acceptButtonBold
        onAccept={rename}
      />
    </Box>
  );
}
