import { ApolloProvider, useReactiveVar } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { startClient } from '@/core/data/client';
import type { Routes } from '@/core/navigation/routes';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { CoverPhotoContainer } from '@/media/coverPhotos/CoverPhotoContainer';
import { CoverPhotoHeader } from '@/media/coverPhotos/CoverPhotoHeader';
import { CoverPhotoViewer } from '@/media/coverPhotos/CoverPhotoViewer';
import { useCurrentUserPhotos } from '@/media/coverPhotos/useCurrentUserPhotos';
import { ImageCropper } from '@/media/cropper/ImageCropper';
import { FamilyName } from '@/media/familyName/FamilyName';
import { AppFrame } from '../AppFrame';

const Stack = createNativeStackNavigator<Routes>();

function Home() {
  const { Surface } = useSurface();
  const { coverPhoto } = useCurrentUserPhotos();
  return (
    <Box flex={1} backgroundColor="white">
      <Box padding="m">
        <FamilyName subtitle="Inbox" />
      </Box>
      <CoverPhotoHeader />
      {Surface.name === 'tabletLandscape' && (
        <Box flex={1} flexDirection="row">
          <Box flex={1} />
          <CoverPhotoContainer coverPhoto={coverPhoto} backgroundColor="almondGrey" />
        </Box>
      )}
    </Box>
  );
}

/** Needs a signed-in browser, as the journeys' set-up gives it. */
export default function FamilyPhotos() {
  const client = useReactiveVar(reactiveApolloClient);
  useEffect(() => void startClient(), []);
  if (!client) return null;
  return (
    <ApolloProvider client={client}>
      <AppFrame>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Folders" component={Home} />
            <Stack.Screen name="CoverPhotoViewer" component={CoverPhotoViewer} />
            <Stack.Screen name="ImageCropper" component={ImageCropper} />
          </Stack.Navigator>
        </NavigationContainer>
      </AppFrame>
    </ApolloProvider>
  );
}
