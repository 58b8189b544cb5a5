import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ANDROID_USER_AGENT } from '@/app/config/constants';
import { WebPage } from '@/platform/WebPage';
import type { HeaderVariant } from '@/shared/components/headers/AlignedComponent';
import { CloseTextButton } from '@/shared/components/headers/CloseTextButton';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TitleText } from '@/shared/components/headers/TitleText';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import type { Routes } from './routes';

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
