import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { chosenState } from '@/platform/focus/chosenState';
import { useVideoSettings } from './useVideoSettings';

/** Whether the films helped. */
export function Thumbs({ isBig = false }: { isBig?: boolean }) {
  const videos = useVideoSettings();
  const size = isBig ? 64 : 22;
  return (
    <Box flexDirection="row" columnGap="xs">
      <Button accessibilityLabel="Helpful" {...chosenState(videos.liked)} onPress={videos.handleLike}>
        <Icon name={isBig ? videos.bigLikeIcon : videos.likeIcon} size={size} color="white" />
      </Button>
      <Button
        accessibilityLabel="Not helpful"
        {...chosenState(videos.disliked)}
        onPress={videos.handleDislike}
      >
        <Icon name={isBig ? videos.bigDislikeIcon : videos.dislikeIcon} size={size} color="white" />
      </Button>
    </Box>
  );
}
