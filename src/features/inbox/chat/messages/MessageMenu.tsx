import { useReactiveVar } from '@apollo/client/react';
import { setStringAsync } from 'expo-clipboard';
import type { Chat } from '@/core/chat/Chat';
import { type ChatMessage, REACTIONS, type ReactionKind } from '@/core/chat/chatTypes';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Modal } from '@/design/modals/Modal';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { chosenState } from '@/platform/focus/chosenState';

interface MessageMenuProps {
  channel: Chat;
  message: ChatMessage | undefined;
  close: () => void;
  reply: ((message: ChatMessage) => void) | undefined;
  edit: (message: ChatMessage) => void;
}

interface Option {
  label: string;
  icon: GlyphName;
  isDestructive?: boolean;
  run: () => void;
}

const KINDS = Object.entries(REACTIONS) as [ReactionKind, string][];

/** What can be done with one message. */
export function MessageMenu({ channel, message, close, reply, edit }: MessageMenuProps) {
  const ownId = useReactiveVar(reactiveCurrentUserId);
  const options: Option[] = [];
  if (message) {
    const isOwn = message.personId === ownId;
    const isRefused = message.state === 'refused';
    if (reply && !message.state && !message.thread)
      options.push({ label: 'Reply', icon: 'ArrowTurnDownRight', run: () => reply(message) });
    if (message.text)
      options.push({ label: 'Copy', icon: 'Note', run: () => void setStringAsync(message.text) });
    if (isOwn && !isRefused) options.push({ label: 'Edit', icon: 'Pencil', run: () => edit(message) });
    if (isOwn)
      options.push({
        label: 'Delete',
        icon: 'TrashBin',
        isDestructive: true,
        run: () => channel.remove(message.id),
      });
  }
  const choose = (run: () => void) => {
    close();
    run();
  };
  const hasReacted = (kind: string) =>
    message?.reactions.some((reaction) => reaction.kind === kind && reaction.personId === ownId) ?? false;

  return (
    <Modal visible={message !== undefined} contentWidth={280} borderRadius="widget" onDismiss={close}>
      {message && !message.state && (
        <Box flexDirection="row" justifyContent="space-between" padding="s">
          {KINDS.map(([kind, emoji]) => (
            <Button
              key={kind}
              variant="default"
              accessibilityLabel={`React with ${emoji}`}
              {...chosenState(hasReacted(kind))}
              width={44}
              height={44}
              alignItems="center"
              justifyContent="center"
              borderRadius="searchBarRound"
              backgroundColor={hasReacted(kind) ? 'ctaSecondary' : undefined}
              onPress={() => choose(() => channel.react(message.id, kind, !hasReacted(kind)))}
            >
              <Emoji variant="headline-m">{emoji}</Emoji>
            </Button>
          ))}
        </Box>
      )}
      {options.map(({ label, icon, isDestructive, run }) => (
        <TouchableRow key={label} padding="m" columnGap="s" onPress={() => choose(run)}>
          <Icon name={icon} size={18} color={isDestructive ? 'destructive' : 'primary'} />
          <Text flex={1} color={isDestructive ? 'destructive' : 'primary'}>
            {label}
          </Text>
        </TouchableRow>
      ))}
    </Modal>
  );
}
