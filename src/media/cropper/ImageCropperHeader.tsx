import { StyleSheet } from 'react-native';
import { FontScale, NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface ImageCropperHeaderProps {
  /** While there is no picture to save. */
  disabled: boolean;
  onPressSave: () => void;
}

export function ImageCropperHeader({ disabled, onPressSave }: ImageCropperHeaderProps) {
  const { Surface } = useSurface();
  return (
    <Box height={NAVIGATION_HEADER_HEIGHT} style={styles.strip}>
      <ScreenHeader
        variant={Surface.orientation === 'portrait' ? 'centeredTitle' : 'modalCenteredTitle'}
        backgroundColor="softBlack"
        backgroundOpacity={0.5}
        LeftAlignedComponent={<TextButton label="Cancel" color="white" useGoBack />}
        TitleComponent={
          <Text color="white" fontWeight="medium" textAlign="center" maxFontSizeMultiplier={FontScale.Point1}>
            Crop photo
          </Text>
        }
        RightAlignedComponent={
          <TextButton label="Save" color="white" disabled={disabled} onPress={onPressSave} />
        }
      />
    </Box>
  );
}

const styles = StyleSheet.create({ strip: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 } });
