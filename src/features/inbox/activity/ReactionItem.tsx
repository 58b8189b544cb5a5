import { useReactiveVar } from '@apollo/client/react';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import type { ActivityReactionInfoFragment, ActivityReactionTypeEnum } from '@/graphql/operations.generated';
import { chosenState } from '@/platform/focus/chosenState';
import {
  getIconDetailsByReactionType,
  getReactionCountPosition,
  getReactionTextVariant,
  showReactionsCount,
} from './activityIcons';
import { useCreateActivityReaction } from './useCreateActivityReaction';

interface ReactionItemProps {
  actorId: string | undefined;
  activityId: string;
  reactionType: ActivityReactionTypeEnum | undefined;
  reactionsCount: number;
  reactions: readonly ActivityReactionInfoFragment[];
}

const SIZE = 40;

/** Waves or sends a heart to somebody; to oneself it shows what came. */
export function ReactionItem({
  actorId,
  activityId,
  reactionType,
  reactionsCount,
  reactions,
}: ReactionItemProps) {
  const userId = useReactiveVar(reactiveCurrentUserId);
  const { handleActivityReaction } = useCreateActivityReaction(activityId, reactionType ?? 'heart');
  const isOwn = actorId === userId;
  const active = isOwn || reactions.some(({ user }) => user?.id === userId);
  if (isOwn ? reactionsCount === 0 : !reactionType) return null;
  const { fill, ...icon } = getIconDetailsByReactionType(reactionType, active);
  const isInert = active && reactionsCount > 0;
  return (
    <Button
      variant="default"
      disabled={isInert}
      disabledOpacity={1}
      borderRadius="searchBarRound"
      accessibilityLabel={`${reactionType === 'wave' ? 'Wave' : 'Heart'}, ${reactionsCount}`}
      {...chosenState(active)}
      onPress={handleActivityReaction}
    >
      <Shape variant="circle" size={SIZE} backgroundColor={fill} borderColor={fill} borderWidth={1}>
        <Icon {...icon} />
        {showReactionsCount(reactionsCount, active) && (
          <Box position="absolute" {...getReactionCountPosition(reactionType, active)}>
            <Text
              variant={getReactionTextVariant(reactionType)}
              fontWeight="bold"
              color={active && reactionsCount > 0 ? 'white' : 'greyDarkest'}
            >
              {reactionsCount}
            </Text>
          </Box>
        )}
      </Shape>
    </Button>
  );
}
