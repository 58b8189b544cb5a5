import { format, isSameYear } from 'date-fns';
import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage, ChatPerson } from '@/core/chat/chatTypes';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Avatar } from '@/design/avatars/Avatar';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { TextButton } from '@/design/buttons/TextButton';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { MessageBubble } from './MessageBubble';
import type { MessageRow } from './messageRows';
import { Reactions } from './Reactions';
import { WaitingNote } from './WaitingNote';

export interface MessageItemProps extends MessageRow {
  channel: Chat;
  people: ReadonlyMap<string, ChatPerson>;
  isOwn: boolean;
  ownId: string;
  /** Who has read up to here. */
  readers: readonly string[] | undefined;
  openThread: ((message: ChatMessage) => void) | undefined;
  openMenu: (message: ChatMessage) => void;
}

function DayLabel({ sentAt }: { sentAt: string }) {
  const day = new Date(sentAt);
  const pattern = isSameYear(day, new Date()) ? 'abbreviatedDayMonth' : 'abbreviatedDayMonthYear';
  return <Note text={format(day, dateDisplayFormat[pattern])} />;
}

const Note = ({ text }: { text: string }) => (
  <Text variant="microtext" color="greyDarkest" textAlign="center" marginVertical="s">
    {text}
  </Text>
);

export function MessageItem(props: MessageItemProps) {
  const { message, startsDay, startsGroup, channel, people, isOwn, ownId, readers, openThread, openMenu } =
    props;
  const gutter = useSurfaceAwareGutters();
  const { personId, state, replies } = message;
  const person = personId ? people.get(personId) : undefined;
  const name = person?.firstName ?? 'Somebody';
  const named = (ids: readonly string[]) => ids.flatMap((id) => people.get(id) ?? []);
  if (!personId)
    return (
      <Box paddingHorizontal={gutter}>
        {startsDay && <DayLabel sentAt={message.sentAt} />}
        <Note text={message.text} />
      </Box>
    );
  return (
    <Box paddingHorizontal={gutter} paddingTop={startsGroup ? 's' : 'xxxs'} paddingBottom="xxxs">
      {startsDay && <DayLabel sentAt={message.sentAt} />}
      <Box flexDirection="row" justifyContent={isOwn ? 'flex-end' : 'flex-start'} columnGap="xs">
        {!isOwn && (
          <Box width={30}>
            {startsGroup && <Avatar variant="xsmall" uri={person?.avatarUrl} name={person?.firstName} />}
          </Box>
        )}
        <Box maxWidth="80%" flexShrink={1} alignItems={isOwn ? 'flex-end' : 'flex-start'} rowGap="xxs">
          {startsGroup && !isOwn && (
            <Text variant="microtext" fontWeight="medium" color="greyDarkest">
              {name}
            </Text>
          )}
          <MessageBubble message={message} author={name} isOwn={isOwn} openMenu={() => openMenu(message)} />
          {message.reactions.length > 0 && (
            <Reactions channel={channel} message={message} ownId={ownId} people={people} />
          )}
          {replies > 0 && openThread && (
            <TextButton
              label={replies === 1 ? '1 reply' : `${replies} replies`}
              labelVariant="subtext"
              fontWeight="medium"
              onPress={() => openThread(message)}
            />
          )}
          {state === 'waiting' && <WaitingNote id={message.id} sentAt={message.sentAt} />}
          {state === 'refused' && (
            <Box variant="basicRow" columnGap="xs">
              <Text variant="microtext" color="destructive" flexShrink={1}>
                {`Not sent: ${message.refusal}`}
              </Text>
              <TextButton
                label="Try Again"
                labelVariant="subtext"
                onPress={() => channel.retry(message.id)}
              />
            </Box>
          )}
          {readers && (
            <Box
              role="img"
              accessibilityLabel={`Read by ${named(readers)
                .map(({ firstName }) => firstName)
                .join(', ')}`}
            >
              <FamilyAvatar avatarOnly users={named(readers)} variant="xxxsmall" marginVertical="none" />
            </Box>
          )}
        </Box>
      </Box>
    </Box>
  );
}
