import { useRef, useState } from 'react';
import clip from '@/assets/videos/education-tools.mp4';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { Video } from '@/design/video/Video';
import type { PlaybackStatus, VideoHandle } from '@/design/video/videoTypes';

/** One film with all that its player reports. */
export function VideoTest() {
  const video = useRef<VideoHandle>(null);
  const [status, setStatus] = useState<PlaybackStatus>();
  const isPlaying = status?.isPlaying ?? false;
  return (
    <ScrollView>
      <Video
        ref={video}
        source={clip}
        useNativeControls
        onLoad={setStatus}
        onPlayback={setStatus}
        onPlaybackCompleted={() => void video.current?.rewind()}
      />
      <Button
        variant={isPlaying ? 'outlineBlock' : 'primaryBlock'}
        accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
        marginTop="xxl"
        marginHorizontal="xxxl"
        disabled={!status?.isLoaded}
        onPress={() => void video.current?.togglePlaying()}
      >
        <Icon name={isPlaying ? 'HandWave' : 'Play'} size={20} color={isPlaying ? 'primary' : 'white'} />
      </Button>
      <Text variant="monospace" margin="m">
        {JSON.stringify(status ?? {}, null, 2)}
      </Text>
    </ScrollView>
  );
}
