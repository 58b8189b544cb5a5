import { useReactiveVar } from '@apollo/client/react';
import { reactiveVideoPlayerCompletion, reactiveVideoPlayerIndex } from '@/core/state/reactiveVariables';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';

const pale = colorWithOpacity({ color: 'white', opacity: 0.5 });

interface VideoProgressIndicatorProps {
  numVideos: number;
  /** The film that plays; without it, that of the player. */
  playingIndex?: number;
  /** How much of that film has been seen, from 0 to 1; without it, as the player says. */
  playingVideoCompletion?: number;
}

/** One bar for each film; those that are over are white, the one that plays fills up. */
export function VideoProgressIndicator({
  numVideos,
  playingIndex,
  playingVideoCompletion,
}: VideoProgressIndicatorProps) {
  const playerIndex = useReactiveVar(reactiveVideoPlayerIndex);
  const playerCompletion = useReactiveVar(reactiveVideoPlayerCompletion);
  const current = playingIndex ?? playerIndex;
  const completion = playingVideoCompletion ?? playerCompletion;
  const rightCorner = completion >= 1 ? 'videoProgressIndicator' : 'none';
  return (
    <Box flexDirection="row" columnGap="xxxs">
      {Array.from({ length: numVideos }, (_, index) => index).map((index) => (
        <Box
          key={index}
          flex={1}
          height={4}
          overflow="hidden"
          borderRadius="videoProgressIndicator"
          backgroundColor={index < current ? 'white' : undefined}
          style={index < current ? undefined : { backgroundColor: pale }}
        >
          {index === current && (
            <Box
              height={4}
              backgroundColor="white"
              borderTopLeftRadius="videoProgressIndicator"
              borderBottomLeftRadius="videoProgressIndicator"
              borderTopRightRadius={rightCorner}
              borderBottomRightRadius={rightCorner}
              style={{ width: `${Math.min(completion, 1) * 100}%` }}
            />
          )}
        </Box>
      ))}
    </Box>
  );
}
