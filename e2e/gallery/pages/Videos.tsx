import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import invite from '@/assets/videos/education-invite.mp4';
import together from '@/assets/videos/education-together.mp4';
import tools from '@/assets/videos/education-tools.mp4';
import waveAndBop from '@/assets/videos/wave_and_bop.mp4';
import { TextButton } from '@/design/buttons/TextButton';
import { pictures } from '@/design/images/assetImages';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Playlist, type PlaylistHandle } from '@/design/video/Playlist';
import { Video } from '@/design/video/Video';

const Stack = createNativeStackNavigator();
const sources = [
  { source: invite, analyticsId: 'one' },
  { source: tools, analyticsId: 'two' },
  { source: together, analyticsId: 'three' },
];

function Player() {
  const [log, setLog] = useState<string[]>([]);
  const list = useRef<PlaylistHandle>(null);
  const note = (text: string) => setLog((lines) => [...lines, text]);
  return (
    <Box padding="m" gap="s">
      <Box width={160}>
        <Video source={waveAndBop} aspectRatio="1:1" borderRadius="folder" shouldPlay isLooping isMuted />
      </Box>
      <Box width={160}>
        <Video source={tools} useNativeControls posterSource={pictures['education/empty_header']} />
      </Box>
      <Box width={225}>
        <Playlist
          ref={list}
          sources={sources}
          borderRadius="folder"
          onSkipNext={(index) => note(`next ${index}`)}
          onSkipPrevious={(index) => note(`previous ${index}`)}
          onSkipPreviousFromFirst={() => note('out')}
          onRewind={(index) => note(`again ${index}`)}
          onPlaybackCompleted={(index) => note(`ended ${index}`)}
          onComplete={() => note('complete')}
        />
      </Box>
      <TextButton label="Restart" onPress={() => list.current?.restart()} />
      <Text testID="log">{log.join(', ')}</Text>
    </Box>
  );
}

export default function Videos() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Player" component={Player} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
