import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { Button } from '../buttons/Button';
import type { AspectRatio } from '../images/aspectRatio';
import { Box } from '../primitives/Box';
import { ScrollView } from '../scrolling/ScrollView';
import { Video } from './Video';
import { getContainerDimensions, getWidthAndHeight } from './videoSize';
import type { PlaybackStatus, VideoHandle, VideoProps } from './videoTypes';

export interface PlaylistHandle {
  currentIndex(): number;
  restart(): Promise<void>;
}

type Shared = Pick<VideoProps, 'backgroundColor' | 'width' | 'height' | 'borderRadius' | 'folderName'>;

export interface PlaylistProps extends Shared {
  sources: readonly VideoProps[];
  aspectRatio?: AspectRatio | undefined;
  onSkipNext?: (index: number) => void;
  onSkipPrevious?: (index: number) => void;
  onSkipPreviousFromFirst?: () => void;
  onRewind?: (index: number) => void;
  onComplete?: () => void;
  onError?: (index: number, error: Error) => void;
  onLoad?: (index: number, status: PlaybackStatus) => void;
  onPlayback?: (index: number, status: PlaybackStatus) => void;
  onPlaybackCompleted?: (index: number, status: PlaybackStatus) => void;
  ref?: Ref<PlaylistHandle>;
}

/** A tap on the left half of a later moment starts the video again instead of going back. */
const BACK_STEP_MS = 2000;

/** Plays one video after the other; a tap on the right half goes on, one on the left half back. */
export function Playlist({ sources, aspectRatio = '9:16', ref, ...props }: PlaylistProps) {
  const { backgroundColor, width, height, borderRadius, folderName } = props;
  const [containerWidth, setContainerWidth] = useState(0);
  const page = getWidthAndHeight(containerWidth, aspectRatio, { width, height });
  const pager = useRef<ScrollViewInstance>(null);
  const videos = useRef(new Map<number, VideoHandle>());
  const statuses = useRef(new Map<number, PlaybackStatus>());
  const current = useRef(0);
  // A video that ends while it is tapped must be left once only.
  const isMoving = useRef(false);
  const isOver = useRef(false);

  const show = (index: number, animated: boolean) =>
    pager.current?.scrollTo({ x: index * page.width, animated });
  const moveTo = async (index: number, animated = true) => {
    current.current = index;
    isOver.current = false;
    show(index, animated);
    await videos.current.get(index)?.play();
  };

  const leave = async (index: number, step: () => Promise<void> | undefined) => {
    const video = videos.current.get(index);
    if (!video || isMoving.current || index !== current.current) return;
    isMoving.current = true;
    try {
      await video.stop();
      await video.rewind();
      await step();
    } finally {
      isMoving.current = false;
    }
  };
  const goOn = (index: number) =>
    leave(index, () => {
      if (index === sources.length - 1) {
        isOver.current = true;
        props.onComplete?.();
        return;
      }
      props.onSkipNext?.(index);
      return moveTo(index + 1);
    });
  const goBack = (index: number) => {
    const position = statuses.current.get(index)?.positionMillis;
    if (position === undefined) return;
    return leave(index, () => {
      if (position < BACK_STEP_MS && index > 0) {
        props.onSkipPrevious?.(index);
        return moveTo(index - 1);
      }
      if (position < BACK_STEP_MS) props.onSkipPreviousFromFirst?.();
      props.onRewind?.(index);
      return videos.current.get(index)?.play();
    });
  };

  useImperativeHandle(ref, () => ({
    currentIndex: () => current.current,
    restart: async () => {
      for (const video of videos.current.values()) await video.rewind();
      await moveTo(0, false);
    },
  }));

  return (
    <Box width="100%" onLayout={getContainerDimensions((container) => setContainerWidth(container.width))}>
      <ScrollView
        ref={pager}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        // A device that is turned gives all films another place.
        onContentSizeChange={() => show(current.current, false)}
      >
        {sources.map((source, index) => (
          <Box key={source.analyticsId} flexDirection="row" {...page}>
            <Box position="absolute" {...page}>
              <Video
                {...{ aspectRatio, backgroundColor, width, height, borderRadius, folderName }}
                {...source}
                ref={(video) => {
                  if (video) videos.current.set(index, video);
                  else videos.current.delete(index);
                }}
                rewindOnCompleted
                onError={(error) => props.onError?.(index, error)}
                onLoad={(status) => {
                  // On a slow device it may be skipped by then.
                  if (index === 0 && current.current === 0) videos.current.get(0)?.play();
                  props.onLoad?.(index, status);
                }}
                onPlayback={(status) => {
                  statuses.current.set(index, status);
                  // What was skipped may still say that it plays.
                  if (index === current.current && !isOver.current) props.onPlayback?.(index, status);
                }}
                onPlaybackCompleted={(status) => {
                  statuses.current.set(index, status);
                  props.onPlaybackCompleted?.(index, status);
                  goOn(index);
                }}
              />
            </Box>
            <Button
              width={page.width / 2}
              height={page.height}
              disableFeedback
              accessibilityLabel="Previous video"
              onPress={() => goBack(index)}
            />
            <Button
              width={page.width / 2}
              height={page.height}
              disableFeedback
              accessibilityLabel="Next video"
              onPress={() => goOn(index)}
            />
          </Box>
        ))}
      </ScrollView>
    </Box>
  );
}
