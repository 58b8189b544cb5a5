import { useState } from 'react';
import { getAttendeeStatusColor } from '@/core/dates/eventRules';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Accordion } from '@/design/layout/Accordion';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { getSafeInviteDisplayName } from '../attendees/candidates';
import type { EventRecord } from '../record/eventRecord';
import { AttendeeStatusPill } from './AttendeeStatusPill';
import { ICON_CONTAINER_WIDTH } from './DetailRow';
import { countAnswers, type Guest, hasAnswerToRead, peopleOfEvent } from './peopleOfEvent';

interface AttendeesProps {
  event: EventRecord;
  onPressResponse: (guestId: string) => void;
}

/** Who comes to an event, and who answered what. */
export function Attendees({ event, onPressResponse }: AttendeesProps) {
  const people = peopleOfEvent(event);
  const [choice, setChoice] = useState<boolean>();
  const isOpen = choice ?? people.some(hasAnswerToRead);
  return (
    <>
      <Button alignItems="stretch" aria-expanded={isOpen} onPress={() => setChoice(!isOpen)}>
        <Box variant="basicRow" paddingVertical="s">
          <Box width={ICON_CONTAINER_WIDTH}>
            <Icon name="TwoUsers" size={28} />
          </Box>
          <Box flex={1} rowGap="xs">
            <Text>
              {people.length} {people.length === 1 ? 'Person' : 'People'}
            </Text>
            <Box flexDirection="row" flexWrap="wrap" gap="xs">
              {countAnswers(people).map((answer) => (
                <AttendeeStatusPill
                  key={answer.label}
                  label={answer.label}
                  count={answer.count}
                  unread={answer.unread}
                  backgroundColor={getAttendeeStatusColor(answer.status)}
                />
              ))}
            </Box>
          </Box>
          <Icon name={isOpen ? 'CaretUp' : 'CaretDown'} size={10} />
        </Box>
      </Button>
      <Accordion
        expanded={isOpen}
        ExpandedComponent={
          <Box paddingBottom="s" rowGap="s">
            {people.map((guest) => (
              <AttendeeListItem
                key={guest.id}
                guest={guest}
                onPressResponse={() => onPressResponse(guest.id)}
              />
            ))}
            <Text variant="metadata-m" color="grey">
              * Outside of your folder
            </Text>
          </Box>
        }
      />
    </>
  );
}

interface AttendeeListItemProps {
  guest: Guest;
  onPressResponse: () => void;
}

function AttendeeListItem({ guest, onPressResponse }: AttendeeListItemProps) {
  const name = getSafeInviteDisplayName(guest);
  const response = guest.counterHumanized || guest.responseComment;
  return (
    <Box variant="basicRow" columnGap="s">
      <Avatar variant="small" uri={guest.avatarUrl} name={name} />
      <Box flex={1} alignItems="flex-start" rowGap="xxs">
        <Text numberOfLines={1}>
          {name}
          {guest.isExternal ? '*' : ''}
        </Text>
        {response && (
          <Button
            maxWidth="100%"
            borderRadius="pillText"
            backgroundColor="blue"
            paddingHorizontal="s"
            paddingVertical="xxs"
            onPress={onPressResponse}
          >
            <Text variant="metadata-m" color="white" numberOfLines={1} ellipsizeMode="tail">
              {response}
            </Text>
          </Button>
        )}
      </Box>
      <Shape variant="circle" size={10} backgroundColor={getAttendeeStatusColor(guest.status)} />
    </Box>
  );
}
