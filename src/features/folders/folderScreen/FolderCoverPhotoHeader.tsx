import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/buttons/Button';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { Image } from '@/design/images/Image';
import { useSurface } from '@/design/layout/useSurface';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';
import type { CoverPhotoInfoFragment } from '@/graphql/operations.generated';
import { useFolderPhotoUrl } from '../folderTile/useFolderPhotoUrl';
import { useOpenFolderSettings } from './useOpenFolderSettings';

interface FolderCoverPhotoHeaderProps {
  coverPhoto: CoverPhotoInfoFragment | null | undefined;
  backgroundColor: string;
}

function Cover({ coverPhoto, backgroundColor }: FolderCoverPhotoHeaderProps) {
  const { width, height: windowHeight } = useWindowDimensions();
  const { Surface } = useSurface();
  const openSettings = useOpenFolderSettings();
  const fullHeight = getAspectHeightFromWidth(width, '16:9');
  const height = Surface.select({
    phone: fullHeight,
    tabletPortrait: fullHeight,
    tabletLandscape: Math.min(fullHeight, windowHeight / 3),
  });
  const uri = useFolderPhotoUrl(coverPhoto, '16:9');
  return (
    <Button
      height={height}
      style={{ backgroundColor }}
      disabled={!openSettings}
      disabledOpacity={1}
      accessibilityLabel={uri ? 'Cover photo' : 'Add cover'}
      onPress={openSettings}
    >
      {uri ? (
        <Image source={{ uri }} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        openSettings && (
          <Box>
            <SimpleShadow offset={[0, 1]} distance={4} opacity={0.07} borderRadius="pillButton">
              <Box
                backgroundColor="white"
                borderRadius="pillButton"
                paddingHorizontal="s"
                paddingVertical="xxs"
              >
                <Text variant="microtext" fontWeight="medium">
                  Add cover
                </Text>
              </Box>
            </SimpleShadow>
          </Box>
        )
      )}
    </Button>
  );
}

/** Each reading of the folder signs the address of its photo anew: only another photo is worth loading. */
export const FolderCoverPhotoHeader = memo(
  Cover,
  (before, after) =>
    before.coverPhoto?.id === after.coverPhoto?.id && before.backgroundColor === after.backgroundColor,
);
