import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ANDROID_USER_AGENT } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import type { HeaderVariant } from '@/design/headers/AlignedComponent';
import { CloseTextButton } from '@/design/headers/CloseTextButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TitleText } from '@/design/headers/TitleText';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { WebPage } from '@/platform/views/WebPage';

/** Shows a web page inside the app. */
export function WebView() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'WebView'>>();
  const { uri, header, incognito, screenHeaderVariant, onNavigationStateChange } = params;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: true,
      header: () => (
        <ScreenHeader
          variant={screenHeaderVariant as HeaderVariant}
          titleWidthRatio={2}
          TitleComponent={<TitleText title={header} />}
          LeftAlignedComponent={<CloseTextButton useGoBack />}
        />
      ),
    });
  }, [navigation, header, screenHeaderVariant]);

  return (
    <Box flex={1} backgroundColor="white">
      {/^https?:\/\//i.test(uri) ? (
        <WebPage
          uri={uri}
          incognito={incognito}
          userAgent={ANDROID_USER_AGENT}
          onNavigationStateChange={onNavigationStateChange}
        />
      ) : (
        <Text margin="l" textAlign="center">
          This address can't be opened.
        </Text>
      )}
    </Box>
  );
}
