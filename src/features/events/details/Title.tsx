import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { calendarIntegrationByProviderName } from '@/features/calendar/outsideCalendars/providers';
import { Source } from '@/graphql/operations.generated';
import type { EventTimes } from '../record/eventFormValues';
import { ICON_CONTAINER_WIDTH } from './DetailRow';
import { eventTimeText } from './eventTimeText';

interface TitleProps {
  name: string;
  emoji: string | null;
  source: Source | null | undefined;
  times: EventTimes;
  isRecurring: boolean;
}

export function Title({ name, emoji, source, times, isRecurring }: TitleProps) {
  const logo =
    source && source !== Source.teamsnap ? calendarIntegrationByProviderName[source]?.image : undefined;
  return (
    <Box variant="basicRowTopAligned" paddingVertical="m">
      {(logo || emoji?.trim()) && (
        <Box minWidth={ICON_CONTAINER_WIDTH} paddingRight="xs" rowGap="xs">
          {logo && <Icon name={logo} size={24} />}
          {emoji?.trim() ? <Emoji variant="display-xl">{emoji}</Emoji> : null}
        </Box>
      )}
      <Box flex={1} rowGap="xxs">
        <Text variant="display-xl" fontWeight="medium" role="heading" numberOfLines={1} ellipsizeMode="tail">
          {name}
        </Text>
        <Box variant="basicRow" columnGap="xs">
          <Text flexShrink={1}>{eventTimeText(times)}</Text>
          {isRecurring && <Icon name="Sync2" size={11} />}
        </Box>
      </Box>
    </Box>
  );
}
