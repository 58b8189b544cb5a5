import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '@/design/headers/IconButton';
import { ImageBackground } from '@/design/images/ImageBackground';
import type { ImageInput } from '@/design/images/imageSource';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { spacing } from '@/design/theme/tokens';

const HEIGHT_RATIO = 150 / 187;

/** The picture that a page begins with, and the way back. */
export function StaticHeroImage({ source }: { source: ImageInput }) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return (
    <ImageBackground
      source={source}
      contentFit="cover"
      style={{
        width: '100%',
        // Sideways the picture would push the text out of sight.
        height: Math.min(width * HEIGHT_RATIO, height / 2),
        marginBottom: spacing.m,
        paddingTop: top + spacing.s,
      }}
    >
      <SurfaceAwareContainer alignItems="flex-start">
        <IconButton
          icon="ChevronLeftFat"
          accessibilityLabel="Back"
          backgroundColor="white"
          opacity={0.4}
          useGoBack
        />
      </SurfaceAwareContainer>
    </ImageBackground>
  );
}
