import type { VideoPlayer } from 'expo-video';
import { millisecondsToFormattedTime } from '@/core/texts/formatting';
import type { PlaybackStatus, VideoAnalyticsStatus, VideoHandle, VideoProps } from './videoTypes';

const STATUS_SECONDS = 0.25;

type Labels = Pick<VideoProps, 'analyticsId' | 'folderName'>;

export function getStatus(player: VideoPlayer, didJustFinish = false): PlaybackStatus {
  return {
    isLoaded: player.status === 'readyToPlay',
    isPlaying: player.playing && !didJustFinish,
    positionMillis: player.currentTime * 1000,
    playableDurationMillis: Math.max(0, player.duration || 0) * 1000,
    didJustFinish,
    volume: player.volume,
  };
}

/** Browsers say that a video paused before they say that it ended. */
export const isAtEnd = ({ duration, currentTime }: VideoPlayer) => duration > 0 && currentTime >= duration;

export function rewind(player: VideoPlayer): void {
  player.currentTime = 0;
}

/** Has it tell how far it is, until the result is called: in a browser, a player that is gone would go on. */
export function tellTime(player: VideoPlayer): () => void {
  player.timeUpdateEventInterval = STATUS_SECONDS;
  return () => {
    player.timeUpdateEventInterval = 0;
  };
}

const getTime = (player: VideoPlayer) => millisecondsToFormattedTime(getStatus(player).positionMillis);

export const getAnalyticsStatus = (
  player: VideoPlayer,
  { analyticsId = '', folderName }: Labels,
): VideoAnalyticsStatus => ({
  videoId: analyticsId,
  isPlaying: player.playing,
  time: getTime(player),
  folderName,
});

export function createHandle(player: VideoPlayer, labels: Labels): VideoHandle {
  return {
    getAnalyticsStatus: async () => getAnalyticsStatus(player, labels),
    status: async () => getStatus(player),
    play: async () => player.play(),
    pause: async () => player.pause(),
    togglePlaying: async () => (player.playing ? player.pause() : player.play()),
    stop: async () => player.pause(),
    rewind: async () => rewind(player),
    isPlaying: async () => player.playing,
    toggleVolume: async () => {
      player.volume = player.volume === 0 ? 1 : 0;
    },
    formattedPlaybackTime: async () => getTime(player),
  };
}
