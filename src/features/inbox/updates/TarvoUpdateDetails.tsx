import { type RouteProp, useRoute } from '@react-navigation/native';
import { openLink } from '@/core/navigation/linking';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { Button } from '@/design/buttons/Button';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { ImageBackground } from '@/design/images/ImageBackground';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { APIFormattedText } from '@/design/text/APIFormattedText';
import type { TarvoUpdateInfoFragment } from '@/graphql/operations.generated';
import { useTarvoUpdate } from './useTarvoUpdates';

const header = (
  <ScreenHeader
    variant="centeredTitle"
    inColumn
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
  />
);

export function TarvoUpdateDetails() {
  useScreenHeader(header);
  const { params } = useRoute<RouteProp<Routes, 'TarvoUpdateDetails'>>();
  const update = useTarvoUpdate(params?.tarvo_update_id ?? params?.id);
  if (!update) return <ActivityIndicatorScreen />;
  const { id, description, image, buttonText, buttonUrl } = update;
  return (
    <Box flex={1}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          {image && <Picture update={update} uri={image} />}
          <Box flexDirection="row" marginVertical="l">
            <APIFormattedText jsonString={description ?? undefined} />
          </Box>
        </SurfaceAwareContainer>
      </ScrollView>
      {buttonText && buttonUrl && (
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          <Button
            variant="default"
            backgroundColor="softBlack"
            borderRadius="blockButton"
            alignItems="center"
            paddingHorizontal="m"
            paddingVertical="s"
            marginTop="s"
            marginBottom="xl"
            onPress={() => {
              Analytics.track('tap_tarvo_update_action', { id, buttonUrl, buttonText });
              openLink(buttonUrl);
            }}
          >
            <Text color="white" marginVertical="xxxs">
              {buttonText}
            </Text>
          </Button>
        </SurfaceAwareContainer>
      )}
    </Box>
  );
}

function Picture({ update, uri }: { update: TarvoUpdateInfoFragment; uri: string }) {
  const { id, imageDestinationType, imageDestinationUrl } = update;
  const isVideo = imageDestinationType === 'video' && imageDestinationUrl;
  const open = () => {
    Analytics.track('tap_tarvo_update_image', { id, imageDestinationType, imageDestinationUrl });
    if (imageDestinationUrl) openLink(imageDestinationUrl);
  };
  return (
    <Button
      variant="default"
      width="100%"
      borderRadius="updateItemCard"
      disabled={!imageDestinationUrl}
      disabledOpacity={1}
      accessibilityLabel={isVideo ? 'Watch How' : 'Read more'}
      onPress={open}
    >
      <ImageBackground source={{ uri }} contentFit="cover" style={{ width: '100%', aspectRatio: 1.75 }}>
        {isVideo && (
          <Box
            position="absolute"
            bottom={0}
            right={0}
            backgroundColor="softBlack"
            borderTopLeftRadius="updateItemCard"
            paddingHorizontal="m"
            paddingVertical="xs"
          >
            <Box variant="basicRow" marginVertical="xxxs">
              <Icon name="YoutubePlay" width={27} height={24} color="white" />
              <Text color="white" marginLeft="xs">
                Watch How
              </Text>
            </Box>
          </Box>
        )}
      </ImageBackground>
    </Button>
  );
}
