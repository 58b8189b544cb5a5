import { useIsFocused } from '@react-navigation/native';
import { useEventListener } from 'expo';
import { setAudioModeAsync } from 'expo-audio';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { Button } from '../buttons/Button';
import type { Size } from '../images/getImageSize';
import { Image } from '../images/Image';
import { createHandle, getAnalyticsStatus, getStatus, isAtEnd, rewind, tellTime } from './playerStatus';
import type { PlaybackStatus, VideoProps } from './videoTypes';

interface VideoPlayerProps extends VideoProps {
  size: Size;
}

export function VideoPlayer({ size, source, ref, ...props }: VideoPlayerProps) {
  const { shouldPlay = false, isLooping = false, isMuted = false, useNativeControls = false } = props;
  const isFocused = useIsFocused();
  const player = useVideoPlayer(source, (created) => {
    created.loop = isLooping;
    created.muted = isMuted;
  });
  const [hasPlayed, setHasPlayed] = useState(false);
  const wasPlaying = useRef(false);
  const isLoaded = useRef(false);

  useImperativeHandle(ref, () => createHandle(player, props));

  const track = (event: string) => Analytics.track(event, getAnalyticsStatus(player, props));

  const report = (status: PlaybackStatus) => {
    if (status.didJustFinish) {
      if (props.rewindOnCompleted) {
        track('video_rewound');
        rewind(player);
      }
      track('video_completed');
      props.onPlaybackCompleted?.(status);
    }
    if (wasPlaying.current !== status.isPlaying) track(status.isPlaying ? 'video_playing' : 'video_paused');
    wasPlaying.current = status.isPlaying;
    if (status.isPlaying) setHasPlayed(true);
    props.onPlayback?.(status);
  };

  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying || isLooping || !isAtEnd(player)) report({ ...getStatus(player), isPlaying });
  });
  useEventListener(player, 'timeUpdate', () => report(getStatus(player)));
  useEventListener(player, 'playToEnd', () => {
    if (!isLooping) report(getStatus(player, true));
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') {
      const failure = new Error(error?.message ?? 'The video could not be played');
      sendError(failure);
      props.onError?.(failure);
    }
    if (status === 'readyToPlay' && !isLoaded.current) {
      isLoaded.current = true;
      props.onLoad?.(getStatus(player));
    }
  });

  const isFollowed = props.onPlayback !== undefined;
  useEffect(() => (isFollowed ? tellTime(player) : undefined), [player, isFollowed]);
  useAbandonedEventTracking('video_abandoned', () => getAnalyticsStatus(player, props));
  useEffect(() => {
    setAudioModeAsync({ playsInSilentMode: true }).catch((error) =>
      console.warn('No sound in silent mode', error),
    );
  }, []);
  useEffect(() => {
    if (isFocused && shouldPlay) player.play();
    if (!isFocused) player.pause();
  }, [player, isFocused, shouldPlay]);

  return (
    <>
      <VideoView
        player={player}
        style={size}
        contentFit={props.resizeMode ?? 'cover'}
        nativeControls={useNativeControls}
        playsInline
      />
      {props.posterSource && !hasPlayed && (
        <Button
          style={StyleSheet.absoluteFill}
          disabled={!useNativeControls}
          disabledOpacity={1}
          accessibilityLabel="Play"
          onPress={() => player.play()}
        >
          <Image source={props.posterSource} style={size} contentFit={props.resizeMode ?? 'cover'} />
        </Button>
      )}
    </>
  );
}
