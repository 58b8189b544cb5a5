import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { Button } from '@/design/buttons/Button';
import { IconButton } from '@/design/headers/IconButton';
import { Image } from '@/design/images/Image';
import { ImageBackground } from '@/design/images/ImageBackground';
import type { ImageInput } from '@/design/images/imageSource';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import { saveUnseenExternalChatIds } from '@/features/folders/data/unseenFolders';

const HEADER_HEIGHTS = { phone: 160, tabletPortrait: 230, tabletLandscape: 230 };

interface EducationModalProps {
  /** What the statistics call the tip. */
  analyticsId?: string;
  headerImageSource?: ImageInput;
  /** Hangs over the lower edge of the picture. */
  buttonImageSource?: ImageInput;
  header?: string;
  description?: string;
  /** Another tip follows. */
  hasNextEducation?: boolean;
  headerImageHeight?: number;
  previewImageHeight?: number;
  previewImageWidth?: number;
  previewBottomPosition?: number;
  onPressNext?: () => void;
  onDismiss?: () => void;
}

/** A tip as a page of its own, about the folder of the route. */
export function EducationModal({
  analyticsId,
  headerImageSource,
  buttonImageSource,
  header,
  description,
  hasNextEducation = false,
  headerImageHeight,
  previewImageHeight = 68,
  previewImageWidth = 242,
  previewBottomPosition = 34,
  onPressNext,
  onDismiss,
}: EducationModalProps) {
  const { Surface } = useSurface();
  const { top, bottom } = useSafeAreaInsets();
  useDismissal({ analyticsId, hasNextEducation, onDismiss });
  const pictureHeight = headerImageHeight ?? Surface.select(HEADER_HEIGHTS);
  return (
    <Box flex={1} backgroundColor="white">
      <Box zIndex={1} height={pictureHeight}>
        <ImageBackground
          source={headerImageSource}
          contentFit="cover"
          style={{ width: '100%', height: pictureHeight, alignItems: 'center' }}
        >
          {buttonImageSource && (
            <Image
              source={buttonImageSource}
              contentFit="cover"
              style={{
                position: 'absolute',
                bottom: -previewBottomPosition,
                width: previewImageWidth,
                height: previewImageHeight,
              }}
            />
          )}
        </ImageBackground>
        <Box position="absolute" style={{ top: top + spacing.m, right: spacing.m }}>
          <IconButton
            icon="XClose"
            accessibilityLabel="Close"
            size={20}
            backgroundColor="white"
            opacity={1}
            useGoBack
          />
        </Box>
      </Box>
      <ScrollView
        contentContainerStyle={{
          paddingTop: spacing.xl + previewBottomPosition - 10,
          paddingBottom: spacing.xl,
          paddingHorizontal: spacing.xl,
        }}
      >
        <Text role="heading" variant="display-xxl" fontWeight="bold" lineHeight={38} textAlign="center">
          {header}
        </Text>
        <Text variant="display-s" textAlign="center" marginTop="xs">
          {description}
        </Text>
      </ScrollView>
      <Button marginVertical="s" onPress={onPressNext}>
        <Text variant="display-s" color="blue" style={{ paddingBottom: bottom }}>
          {hasNextEducation ? 'Next' : 'Got It'}
        </Text>
      </Button>
    </Box>
  );
}

/** Remembers that the tip was seen, however its page is left. */
function useDismissal({
  analyticsId,
  hasNextEducation,
  onDismiss,
}: Pick<EducationModalProps, 'analyticsId' | 'hasNextEducation' | 'onDismiss'>): void {
  const navigation = useNavigation();
  const { externalChatId } = useRoute<RouteProp<Routes, 'MealPlanPreferencesSuccess'>>().params;
  const dismiss = useEffectEvent(() => {
    onDismiss?.();
    Analytics.track('folder_education_dismissed', { name: analyticsId });
    if (!hasNextEducation && externalChatId) saveUnseenExternalChatIds(externalChatId, true);
  });
  useEffect(() => navigation.addListener('beforeRemove', () => dismiss()), [navigation]);
}
