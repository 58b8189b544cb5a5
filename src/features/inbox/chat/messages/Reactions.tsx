import type { Chat } from '@/core/chat/Chat';
import { type ChatMessage, type ChatPerson, REACTIONS, type ReactionKind } from '@/core/chat/chatTypes';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Emoji } from '@/design/text/Emoji';
import { chosenState } from '@/platform/focus/chosenState';

const KINDS = Object.keys(REACTIONS) as ReactionKind[];

interface ReactionsProps {
  channel: Chat;
  message: ChatMessage;
  ownId: string;
  people: ReadonlyMap<string, ChatPerson>;
}

/** The reactions of a message; pressing one gives it too, or takes it back. */
export function Reactions({ channel, message, ownId, people }: ReactionsProps) {
  return (
    <Box flexDirection="row" flexWrap="wrap" columnGap="xxs" rowGap="xxs">
      {KINDS.map((kind) => {
        const givers = message.reactions.filter((reaction) => reaction.kind === kind);
        if (givers.length === 0) return null;
        const isOwn = givers.some(({ personId }) => personId === ownId);
        const names = givers.map(({ personId }) => people.get(personId)?.firstName ?? 'Somebody').join(', ');
        return (
          <Button
            key={kind}
            variant="default"
            accessibilityLabel={`${REACTIONS[kind]} ${names}`}
            {...chosenState(isOwn)}
            paddingHorizontal="xs"
            paddingVertical="xxxs"
            borderRadius="searchBarRound"
            borderWidth={1}
            borderColor={isOwn ? 'ctaPrimaryButton' : 'whiteDarkest'}
            backgroundColor={isOwn ? 'ctaSecondary' : 'white'}
            onPress={() => channel.react(message.id, kind, !isOwn)}
          >
            <Emoji variant="microtext">{`${REACTIONS[kind]} ${givers.length}`}</Emoji>
          </Button>
        );
      })}
    </Box>
  );
}
