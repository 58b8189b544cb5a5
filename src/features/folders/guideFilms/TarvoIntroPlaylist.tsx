import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveVideoPlayerCompletion, reactiveVideoPlayerIndex } from '@/core/state/reactiveVariables';
import type { Size } from '@/design/images/getImageSize';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { LightStatusBar } from '@/design/navigation/LightStatusBar';
import { Box } from '@/design/primitives/Box';
import { Playlist, type PlaylistHandle } from '@/design/video/Playlist';
import type { PlaybackStatus } from '@/design/video/videoTypes';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { PlaylistCompleted } from './PlaylistCompleted';
import { TarvoIntroPlaylistFooter } from './TarvoIntroPlaylistFooter';
import { TarvoIntroPlaylistHeader } from './TarvoIntroPlaylistHeader';
import { useEducationPlaylist } from './useEducationPlaylist';
import { useRemoveSuggestedToolsEducation } from './useRemoveSuggestedToolsEducation';

/** Plays the films of a folder one after the other. */
export function TarvoIntroPlaylist() {
  const close = useCloseScreen();
  const { discussion } = useDiscussionByExternalChatId();
  const { sources = [] } = useEducationPlaylist();
  const { handleRemoveSuggestedToolsEducation } = useRemoveSuggestedToolsEducation();
  const [confirmAction] = useConfirmAction();
  const { bottom } = usePlatformInsets();
  const playlist = useRef<PlaylistHandle>(null);
  const [isCompleted, setIsCompleted] = useState(false);
  const [area, setArea] = useState<Size>();

  const remove = (from: string) => {
    if (discussion) {
      handleRemoveSuggestedToolsEducation(discussion.id).catch(sendError);
      const { name: folderName, identifier: folderIdentifier } = discussion;
      Analytics.track('education_video_tile_removed', { folderName, folderIdentifier, from });
    }
    close();
  };
  const askToRemove = (from: string) =>
    confirmAction({ options: ['Delete'], destructiveButtonIndex: 0 }, [() => remove(from)]);

  const follow = (index: number, status: PlaybackStatus) => {
    if (!status.isPlaying) return;
    setIsCompleted(false);
    reactiveVideoPlayerIndex(index);
    const { positionMillis, playableDurationMillis } = status;
    if (playableDurationMillis) reactiveVideoPlayerCompletion(positionMillis / playableDurationMillis);
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setArea({ width: layout.width, height: layout.height });

  return (
    <Box flex={1} backgroundColor="softBlack">
      <LightStatusBar />
      <TarvoIntroPlaylistHeader onPressOptions={() => askToRemove('options menu')} />
      <SurfaceAwareContainer flex={1} backgroundColor="softBlack" style={{ paddingBottom: bottom }}>
        <Box flex={1} borderRadius="folder" overflow="hidden" onLayout={measure}>
          {area && (
            <Playlist
              ref={playlist}
              sources={sources}
              folderName={discussion?.name ?? undefined}
              {...area}
              onPlayback={follow}
              onSkipPreviousFromFirst={close}
              onComplete={() => setIsCompleted(true)}
              onError={(_, error) => console.warn('A film could not be played', error)}
            />
          )}
          {isCompleted && (
            <PlaylistCompleted
              position="absolute"
              {...area}
              onPressRestart={() => playlist.current?.restart()}
              onPressRemove={() => askToRemove('completed screen')}
            />
          )}
        </Box>
        <TarvoIntroPlaylistFooter numVideos={sources.length} />
      </SurfaceAwareContainer>
    </Box>
  );
}
