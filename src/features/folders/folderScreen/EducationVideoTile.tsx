import { type NavigationProp, useNavigation } from '@react-navigation/native';
import tileFilm from '@/assets/videos/wave_and_bop.mp4';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { TileShadow } from '@/design/shadows/TileShadow';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { Video } from '@/design/video/Video';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useEducationPlaylist } from '../guideFilms/useEducationPlaylist';
import { VideoProgressIndicator } from '../guideFilms/VideoProgressIndicator';

/** Without it the white letters would be lost on the film. */
const veil = { backgroundColor: colorWithOpacity({ color: 'softBlack', opacity: 0.4 }) };

/** Leads to the films that show people around a new folder. */
export function EducationVideoTile({ height }: { height: number }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { externalChatId, discussion } = useDiscussionByExternalChatId();
  const { sources = [] } = useEducationPlaylist();
  const [MeasuredTile, area] = useMeasuredView();
  const open = () => externalChatId && navigation.navigate('TarvoIntroPlaylist', { externalChatId });
  return (
    <TileShadow>
      <Button
        variant="unstyled"
        borderRadius="folder"
        height={height}
        accessibilityLabel="Get Started"
        onPress={open}
      >
        <MeasuredTile alignSelf="stretch">
          {area && (
            <Video
              source={tileFilm}
              analyticsId="education-tile-video"
              folderName={discussion?.name ?? undefined}
              width={area.width}
              height={area.height}
              isMuted
              isLooping
              shouldPlay
            />
          )}
          <Box
            variant="basicRow"
            position="absolute"
            bottom={0}
            left={0}
            right={0}
            padding="s"
            columnGap="s"
            style={veil}
          >
            <Box flex={1} rowGap="xs">
              <Text color="white" fontWeight="medium">
                Get Started
              </Text>
              <VideoProgressIndicator
                numVideos={sources.length}
                playingIndex={0}
                playingVideoCompletion={0}
              />
            </Box>
            <Icon name="PlayFilled" size={24} color="white" />
          </Box>
        </MeasuredTile>
      </Button>
    </TileShadow>
  );
}
