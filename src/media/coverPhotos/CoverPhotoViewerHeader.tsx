import { StyleSheet } from 'react-native';
import { FontScale, NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import { CloseTextButton } from '@/design/headers/CloseTextButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';

interface CoverPhotoViewerHeaderProps {
  subtitle?: string | undefined;
  onPressOptions: () => void;
}

export function CoverPhotoViewerHeader({ subtitle, onPressOptions }: CoverPhotoViewerHeaderProps) {
  return (
    <Box height={NAVIGATION_HEADER_HEIGHT} style={styles.strip}>
      <ScreenHeader
        variant="centeredTitle"
        backgroundColor="softBlack"
        backgroundOpacity={0.5}
        LeftAlignedComponent={<CloseTextButton color="white" useGoBack />}
        TitleComponent={
          <Box alignItems="center">
            <Text
              color="white"
              fontWeight="medium"
              numberOfLines={1}
              maxFontSizeMultiplier={FontScale.Point1}
            >
              Family photos
            </Text>
            {subtitle && (
              <Text variant="metadata-m" hexColor={colorWithOpacity({ color: 'white', opacity: 0.67 })}>
                {subtitle}
              </Text>
            )}
          </Box>
        }
        RightAlignedComponent={<TextButton label="Options" color="white" onPress={onPressOptions} />}
      />
    </Box>
  );
}

const styles = StyleSheet.create({ strip: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 } });
