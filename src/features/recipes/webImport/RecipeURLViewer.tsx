import { type RouteProp, useRoute } from '@react-navigation/native';
import { Linking } from 'react-native';
import { WEBVIEW_DEFAULT_CONFIG } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { BackButton } from '@/design/headers/BackButton';
import { DismissButton } from '@/design/headers/DismissButton';
import { IconButton } from '@/design/headers/IconButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { WebPage } from '@/platform/views/WebPage';
import { isWebAddress } from './webAddresses';

/** The web page that a recipe comes from. */
export function RecipeURLViewer() {
  const { variant, recipeLink } = useRoute<RouteProp<Routes, 'RecipeURLViewer'>>().params;
  // Other people write the links of recipes.
  const isSafe = isWebAddress(recipeLink);
  const openInBrowser = () => {
    Analytics.track('open_recipe_in_browser', { recipeLink });
    Linking.openURL(recipeLink).catch(() => {});
  };
  useScreenHeader(
    <RecipeURLViewerHeader variant={variant} onPressLink={isSafe ? openInBrowser : undefined} />,
  );
  return (
    <Box flex={1} backgroundColor="white">
      {isSafe ? (
        <WebPage uri={recipeLink} {...WEBVIEW_DEFAULT_CONFIG} />
      ) : (
        <Text margin="l" textAlign="center">
          This address can't be opened.
        </Text>
      )}
    </Box>
  );
}

interface RecipeURLViewerHeaderProps {
  variant: string | undefined;
  onPressLink: (() => void) | undefined;
}

function RecipeURLViewerHeader({ variant, onPressLink }: RecipeURLViewerHeaderProps) {
  const isInFolder = variant === 'folder';
  return (
    <ScreenHeader
      variant="modalCenteredTitle"
      LeftAlignedComponent={isInFolder ? <DismissButton useGoBack /> : <BackButton useGoBack />}
      TitleComponent={<TitleText title={isInFolder ? 'Close Recipe' : 'Back'} />}
      RightAlignedComponent={
        onPressLink && (
          <IconButton
            icon="ArrowUpRightFromSquare"
            accessibilityLabel="Open in the browser"
            onPress={onPressLink}
          />
        )
      }
    />
  );
}
