import { randomUUID } from 'expo-crypto';
import { useEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import type { Chat } from '@/core/chat/Chat';
import { FontScale } from '@/core/config/constants';
import { TextButton } from '@/design/buttons/TextButton';
import { IconButton } from '@/design/headers/IconButton';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { palette } from '@/design/theme/palette';
import { getFontFamilyFromWeight, textVariants } from '@/design/theme/variants';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { isSendKey } from '@/platform/keyboard/isSendKey';
import { growText } from '@/platform/texts/growText';
import { TextInput } from '@/platform/texts/TextInput';
import { PendingAttachments } from '../attachments/PendingAttachments';
import type { Attachments } from '../attachments/useAttachments';
import { changeChatDraft, useChatDraft } from '../chatDrafts';

interface MessageInputProps {
  channel: Chat;
  thread: string | null;
  /** Under which the draft is kept. */
  place: string;
  attachments: Attachments;
}

const TALLEST = 130;
const LONGEST_TEXT = 10_000;
const MOST_FILES = 10;

export function MessageInput(props: MessageInputProps) {
  const { channel, thread, place, attachments } = props;
  const gutter = useSurfaceAwareGutters();
  const draft = useChatDraft(place);
  /** The message that is being changed, instead of a new one. */
  const edited = draft.correction?.message;
  const text = draft.correction?.text ?? draft.text;
  const [height, setHeight] = useState(0);
  useBottomEdge(height);
  const field = useRef<TextInputInstance>(null);
  const editedId = edited?.id;
  useEffect(() => {
    if (editedId) field.current?.focus();
  }, [editedId]);
  const label = edited ? 'Edit message' : thread ? 'Reply' : 'Message';
  const { fontSize, lineHeight } = textVariants.default;
  const files = edited ? edited.attachments : attachments.pending;
  const excess = text.trim().length - LONGEST_TEXT;
  const problem =
    excess > 0
      ? `This text is ${excess} ${excess === 1 ? 'character' : 'characters'} too long.`
      : files.length > MOST_FILES && `A message takes ${MOST_FILES} files at most.`;
  const isReady =
    !problem && (text.trim() !== '' || files.length > 0) && (edited !== undefined || attachments.isReady);

  const endEditing = () => changeChatDraft(place, () => ({ correction: undefined }));
  const write = (next: string) => {
    if (edited) {
      changeChatDraft(place, () => ({ correction: { message: edited, text: next } }));
      return;
    }
    changeChatDraft(place, () => ({ text: next }));
    if (next) channel.typing();
  };
  const send = () => {
    if (!isReady) return;
    if (edited) {
      if (text.trim() !== edited.text) channel.edit(edited.id, text.trim());
      endEditing();
      return;
    }
    const uploaded = attachments.pending.flatMap((file) => file.uploaded ?? []);
    channel.send(randomUUID(), { text: text.trim(), attachments: uploaded, thread });
    changeChatDraft(place, () => ({ text: '', attachments: [] }));
  };

  return (
    <Box
      borderTopWidth={1}
      borderTopColor="whiteDarkest"
      paddingHorizontal={gutter}
      paddingVertical="xs"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {edited && (
        <Box variant="basicRow" justifyContent="space-between" paddingBottom="xs">
          <Text variant="subtext" fontWeight="medium">
            Edit message
          </Text>
          <Box {...keepFieldFocus}>
            <TextButton label="Cancel" labelVariant="subtext" onPress={endEditing} />
          </Box>
        </Box>
      )}
      {!edited && <PendingAttachments attachments={attachments} />}
      {problem && (
        <Text variant="subtext" color="destructive" role="alert" paddingBottom="xs">
          {problem}
        </Text>
      )}
      <Box variant="basicRowBottomAligned" columnGap="xs">
        {!edited && (
          <Box {...keepFieldFocus}>
            <IconButton
              icon="PlusSign"
              accessibilityLabel="Add a photo or file"
              onPress={attachments.choose}
            />
          </Box>
        )}
        <Box
          flex={1}
          backgroundColor="whiteDarker"
          borderRadius="widget"
          paddingHorizontal="s"
          paddingVertical="xs"
        >
          <TextInput
            ref={field}
            value={text}
            multiline
            rows={1}
            placeholder={label}
            aria-label={label}
            placeholderTextColor={palette.placeholderTextColor}
            maxFontSizeMultiplier={FontScale.Point5}
            onChangeText={write}
            onKeyPress={(event) => {
              if (!isSendKey(event)) return;
              event.preventDefault();
              send();
            }}
            style={[
              growText({ fontSize, lineHeight }, FontScale.Point5),
              {
                color: palette.primary,
                fontFamily: getFontFamilyFromWeight('normal'),
                maxHeight: TALLEST,
              },
            ]}
          />
        </Box>
        <Box {...keepFieldFocus}>
          <TextButton
            label={edited ? 'Save' : 'Send'}
            fontWeight="bold"
            paddingVertical="xs"
            disabled={!isReady}
            onPress={send}
          />
        </Box>
      </Box>
    </Box>
  );
}
