import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { useImageSource } from '@/design/images/imageSource';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { LightStatusBar } from '@/design/navigation/LightStatusBar';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import type { ImageCropDetails } from '@/media/uploads/imageCrop';
import { ImageCropperHeader } from './ImageCropperHeader';
import { PinchViewer, type PinchViewerHandle } from './PinchViewer';

/** What the screen that opened the cropper hears as "cropImage". */
export interface CropImageEvent {
  imageCropDetails: ImageCropDetails | undefined;
  imageId?: string | undefined;
  originalImageURI: string;
  uuid: string;
}

declare module '@/core/state/eventBus' {
  interface Events {
    cropImage: CropImageEvent;
  }
}

export function ImageCropper() {
  const { imageId, url, isSignedURL, uuid } = useRoute<RouteProp<Routes, 'ImageCropper'>>().params;
  const close = useCloseScreen();
  const window = useWindowDimensions();
  const [Screen, area] = useMeasuredView();
  const viewer = useRef<PinchViewerHandle>(null);
  const isSaved = useRef(false);
  const { dimensions } = useImageSource({ source: { uri: url }, isSignedURL });

  const { width, height } = area ?? window;
  const frameHeight = getAspectHeightFromWidth(width, '16:9');
  const frame = { x: 0, y: (height - frameHeight) / 2, width, height: frameHeight };

  const save = () => {
    if (isSaved.current) return;
    isSaved.current = true;
    const imageCropDetails = viewer.current?.cropDetails();
    emitEvent('cropImage', {
      imageCropDetails,
      imageId,
      originalImageURI: url,
      uuid,
    });
    close();
  };

  return (
    <Screen backgroundColor="softBlack" overflow="hidden">
      <LightStatusBar />
      <ImageCropperHeader disabled={dimensions.width === 0} onPressSave={save} />
      <PinchViewer
        ref={viewer}
        url={url}
        isSignedURL={isSignedURL}
        viewport={{ width, height }}
        boundingBox={frame}
      />
      <Box position="absolute" top={0} left={0} width={width} height={height} style={styles.untouchable}>
        <Box flex={1} style={styles.dimmed} />
        <Box height={frameHeight} borderWidth={1} borderColor="grey" />
        <Box flex={1} style={styles.dimmed} />
      </Box>
    </Screen>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  dimmed: { backgroundColor: colorWithOpacity({ color: 'softBlack', opacity: 0.6 }) },
});
