import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { TextInput } from 'react-native';
import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { FontScale } from '@/core/config/constants';
import { onLogout } from '@/core/session/logout';
import { TextButton } from '@/design/buttons/TextButton';
import { IconButton } from '@/design/headers/IconButton';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { palette } from '@/design/theme/palette';
import { getFontFamilyFromWeight, textVariants } from '@/design/theme/variants';
import { isSendKey } from '@/platform/keyboard/isSendKey';
import { growText } from '@/platform/texts/growText';
import { textInputStyle } from '@/platform/texts/textInputStyle';
import { PendingAttachments } from '../attachments/PendingAttachments';
import type { Attachments } from '../attachments/useAttachments';

interface MessageInputProps {
  channel: Chat;
  thread: string | null;
  attachments: Attachments;
  /** The message that is being changed, instead of a new one. */
  edited: ChatMessage | undefined;
  endEditing: () => void;
}

const TALLEST = 130;
/** What somebody was about to say is still there when they come back. */
const drafts = new Map<string, string>();
onLogout(() => drafts.clear());

export function MessageInput({ channel, thread, attachments, edited, endEditing }: MessageInputProps) {
  const gutter = useSurfaceAwareGutters();
  const place = `${channel.id} ${thread}`;
  const [text, setText] = useState(edited?.text ?? drafts.get(place) ?? '');
  const label = edited ? 'Edit message' : thread ? 'Reply' : 'Message';
  const { fontSize, lineHeight } = textVariants.default;
  const isReady = edited
    ? text.trim() !== '' || edited.attachments.length > 0
    : attachments.isReady && (text.trim() !== '' || attachments.pending.length > 0);

  const write = (next: string) => {
    setText(next);
    if (edited) return;
    drafts.set(place, next);
    if (next) channel.typing();
  };
  const send = () => {
    if (!isReady) return;
    if (edited) {
      if (text.trim() !== edited.text) channel.edit(edited.id, text.trim());
      endEditing();
      return;
    }
    channel.send(randomUUID(), { text: text.trim(), attachments: attachments.take(), thread });
    write('');
  };

  return (
    <Box borderTopWidth={1} borderTopColor="whiteDarkest" paddingHorizontal={gutter} paddingVertical="xs">
      {edited && (
        <Box variant="basicRow" justifyContent="space-between" paddingBottom="xs">
          <Text variant="subtext" fontWeight="medium">
            Edit message
          </Text>
          <TextButton label="Cancel" labelVariant="subtext" onPress={endEditing} />
        </Box>
      )}
      {!edited && <PendingAttachments attachments={attachments} />}
      <Box variant="basicRowBottomAligned" columnGap="xs">
        {!edited && (
          <IconButton icon="PlusSign" accessibilityLabel="Add a photo or file" onPress={attachments.choose} />
        )}
        <Box
          flex={1}
          backgroundColor="whiteDarker"
          borderRadius="widget"
          paddingHorizontal="s"
          paddingVertical="xs"
        >
          <TextInput
            value={text}
            multiline
            rows={1}
            autoFocus={Boolean(edited)}
            placeholder={label}
            aria-label={label}
            placeholderTextColor={palette.placeholderTextColor}
            onChangeText={write}
            onKeyPress={(event) => {
              if (!isSendKey(event)) return;
              event.preventDefault();
              send();
            }}
            style={[
              textInputStyle,
              growText({ fontSize, lineHeight }, FontScale.Point5),
              {
                color: palette.primary,
                fontFamily: getFontFamilyFromWeight('normal'),
                maxHeight: TALLEST,
              },
            ]}
          />
        </Box>
        <TextButton
          label={edited ? 'Save' : 'Send'}
          fontWeight="bold"
          paddingVertical="xs"
          disabled={!isReady}
          onPress={send}
        />
      </Box>
    </Box>
  );
}
