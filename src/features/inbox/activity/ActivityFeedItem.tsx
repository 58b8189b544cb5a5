import { memo, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { CardShadowContainer } from '@/design/shadows/CardShadowContainer';
import { APIFormattedText } from '@/design/text/APIFormattedText';
import { hexColorFromThemeColor } from '@/design/theme/colorMaths';
import { AvatarWithIcon } from './AvatarWithIcon';
import { getIconNameFromItemType } from './activityIcons';
import type { FeedActivity } from './emptyActivity';
import { openActivity } from './openActivity';
import { ReactionItem } from './ReactionItem';

const UNFOLDING_MS = 225;

/** Further cards seem to lie beneath one that stands for several. */
const ActivityStackShadow = () =>
  (
    [
      ['92%', -14],
      ['96%', -7],
    ] as const
  ).map(([width, bottom]) => (
    <Box key={width} position="absolute" alignSelf="center" width={width} height={42} bottom={bottom}>
      <CardShadowContainer borderRadius="activityFeedItem">
        <Box height={42} />
      </CardShadowContainer>
    </Box>
  ));

interface ActivityFeedSubItemProps {
  body: string | null | undefined;
  iconName: GlyphName;
  onPress: () => void;
}

const ActivityFeedSubItem = ({ body, iconName, onPress }: ActivityFeedSubItemProps) => (
  <TouchableRow justifyContent="flex-start" paddingHorizontal="l" marginBottom="m" onPress={onPress}>
    <Icon name={iconName} size={25} color="grey" />
    <Box flex={1} flexDirection="row" marginLeft="l">
      <APIFormattedText variant="metadata-m" jsonString={body ?? undefined} />
    </Box>
  </TouchableRow>
);

/** What somebody did, or several things in one go: those unfold. */
function Card({ activity }: { activity: FeedActivity }) {
  const { id, actor, body, discussion, items, itemType, unread } = activity;
  const [expanded, setExpanded] = useState(false);
  const isGrouped = (activity.itemsCount ?? 0) > 1;
  const icon = getIconNameFromItemType(itemType);
  const open = () => openActivity(activity);
  const unfold = () => {
    LayoutAnimation.configureNext(LayoutAnimation.create(UNFOLDING_MS, 'easeInEaseOut', 'opacity'));
    setExpanded(!expanded);
  };
  const isStacked = isGrouped && !expanded;

  return (
    <Box marginBottom="s" style={{ paddingBottom: isStacked ? 14 : 0 }}>
      <Box>
        {isStacked && <ActivityStackShadow />}
        <CardShadowContainer borderRadius="activityFeedItem">
          <Box variant="activityFeedItem" alignItems="stretch">
            <Box
              width={4}
              style={{ backgroundColor: hexColorFromThemeColor(discussion?.background ?? 'none') }}
            />
            <Box flex={1}>
              <Box variant="basicRowTopAligned" paddingVertical="s" paddingLeft="m" paddingRight="xxs">
                <TouchableRow
                  flex={1}
                  variant="basicRowTopAligned"
                  disabled={itemType === 'empty_state'}
                  disabledOpacity={1}
                  aria-expanded={isGrouped ? expanded : undefined}
                  // The glyph on the avatar stands out of it.
                  paddingTop="xs"
                  paddingLeft="xs"
                  marginTop="negative-xs"
                  marginLeft="negative-xs"
                  onPress={isGrouped ? unfold : open}
                >
                  <AvatarWithIcon
                    uri={actor?.avatarUrl}
                    name={`${actor?.firstName} ${actor?.lastName}`}
                    iconName={icon.name}
                    iconSize={icon.size}
                  />
                  <Text flex={1} marginHorizontal="m">
                    <APIFormattedText jsonString={body ?? undefined} />
                    {isGrouped && <Text color="blue">{expanded ? 'Close' : 'View'}</Text>}
                  </Text>
                </TouchableRow>
                <ReactionItem
                  actorId={actor?.id}
                  activityId={id}
                  reactionType={activity.acceptedReactions?.[0]}
                  reactionsCount={activity.reactionsCount ?? 0}
                  reactions={activity.reactions ?? []}
                />
              </Box>
              {expanded && (
                <Box marginTop="xs">
                  {items?.map((item) => (
                    <ActivityFeedSubItem key={item.id} body={item.body} iconName={icon.name} onPress={open} />
                  ))}
                </Box>
              )}
              {unread && (
                <Box position="absolute" top={8} right={0} role="img" accessibilityLabel="Unread">
                  <Shape variant="circle" size={8} backgroundColor="copper" borderColor="copper" />
                </Box>
              )}
            </Box>
          </Box>
        </CardShadowContainer>
      </Box>
    </Box>
  );
}

const shown = ({ id, body, unread, itemsCount, reactionsCount, list }: FeedActivity) =>
  JSON.stringify([id, body, unread, itemsCount, reactionsCount, list]);

export const ActivityFeedItem = memo(
  Card,
  (before, after) => before.activity === after.activity || shown(before.activity) === shown(after.activity),
);
