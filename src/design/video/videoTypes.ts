import type { Ref } from 'react';
import type { AspectRatio } from '../images/aspectRatio';
import type { ImageInput } from '../images/imageSource';
import type { ColorInput } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';

export interface PlaybackStatus {
  isLoaded: boolean;
  isPlaying: boolean;
  positionMillis: number;
  playableDurationMillis: number;
  didJustFinish: boolean;
  /** 0 to 1. */
  volume: number;
}

export interface VideoAnalyticsStatus {
  videoId: string;
  isPlaying: boolean;
  time: string;
  folderName: string | undefined;
}

export interface VideoHandle {
  getAnalyticsStatus(): Promise<VideoAnalyticsStatus>;
  status(): Promise<PlaybackStatus>;
  play(): Promise<void>;
  pause(): Promise<void>;
  togglePlaying(): Promise<void>;
  stop(): Promise<void>;
  rewind(): Promise<void>;
  isPlaying(): Promise<boolean>;
  toggleVolume(): Promise<void>;
  formattedPlaybackTime(): Promise<string>;
}

export interface VideoProps {
  /** A file that ships with the app, or an address. */
  source: { uri: string } | number;
  analyticsId?: string | undefined;
  folderName?: string | undefined;
  aspectRatio?: AspectRatio | undefined;
  width?: number | undefined;
  height?: number | undefined;
  backgroundColor?: ColorInput | undefined;
  borderRadius?: RadiusName | undefined;
  shouldPlay?: boolean | undefined;
  isLooping?: boolean | undefined;
  isMuted?: boolean | undefined;
  useNativeControls?: boolean | undefined;
  /** Shown until the video plays. With the platform's controls, a tap on it starts the video. */
  posterSource?: ImageInput | undefined;
  resizeMode?: 'cover' | 'contain' | undefined;
  rewindOnCompleted?: boolean | undefined;
  onError?: ((error: Error) => void) | undefined;
  onLoad?: ((status: PlaybackStatus) => void) | undefined;
  onPlayback?: ((status: PlaybackStatus) => void) | undefined;
  onPlaybackCompleted?: ((status: PlaybackStatus) => void) | undefined;
  ref?: Ref<VideoHandle> | undefined;
}
