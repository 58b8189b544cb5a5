import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { format } from 'date-fns';
import { ACTIVITY_HEART_SUBSTITUTE_EMOJI } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { Routes } from '@/core/navigation/routes';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { APIFormattedText } from '@/design/text/APIFormattedText';
import { translateColorValues } from '@/design/theme/colorMaths';
import type { ActivityDataFragment } from '@/graphql/operations.generated';
import { useActivityFeed } from './activity/useActivityFeed';
import { ChatListItem } from './ChatListItem';
import { useGetUnreadCount } from './useGetUnreadCount';

/** The newest activity; it opens all of them. */
export function ActivityFeedListItem() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { unread } = useGetUnreadCount();
  const [activity] = useActivityFeed(1).activities;
  const { name, background } = activity?.discussion ?? {};
  const isUnread = unread.activity > 0;
  return (
    <ChatListItem
      emoji={name ? extractEmojiFromName(name).emoji : ACTIVITY_HEART_SUBSTITUTE_EMOJI}
      name="Activity"
      background={background && translateColorValues(background)[1]}
      TextComponent={activity ? <Newest activity={activity} isUnread={isUnread} /> : undefined}
      unread={isUnread}
      onPress={() => navigation.navigate('ActivityFeed')}
    />
  );
}

function Newest({ activity, isUnread }: { activity: ActivityDataFragment; isUnread: boolean }) {
  const look = {
    variant: 'microtext',
    color: isUnread ? 'softBlack' : 'greyDarkest',
  } as const;
  const fontWeight = isUnread ? 'medium' : 'normal';
  return (
    <Box variant="basicRow">
      <APIFormattedText
        {...look}
        jsonString={activity.body ?? undefined}
        fontWeightOverride={fontWeight}
        italicOverride={false}
        numberOfLines={1}
        style={{ flexGrow: 0, flexBasis: 'auto' }}
      />
      {activity.createdAt && (
        <Text {...look} fontWeight={fontWeight} flexShrink={0} marginLeft="xxxs">
          {`• ${format(new Date(activity.createdAt), dateDisplayFormat.abbreviatedMonthDay)}`}
        </Text>
      )}
    </Box>
  );
}
