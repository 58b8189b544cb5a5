import { memo, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import type { Size } from '@/design/images/getImageSize';
import { Image } from '@/design/images/Image';
import { useImageSource } from '@/design/images/imageSource';
import { useSurface } from '@/design/layout/useSurface';
import type { ImageCropDetails } from '@/media/uploads/imageCrop';
import { watchWheel } from '@/platform/pointer/wheel';
import { usePinchZoom } from './usePinchZoom';
import { ViewerLoadingOverlay } from './ViewerLoadingOverlay';
import { type Box, centreImage, fitImage, getCropDetails } from './viewerGeometry';

export interface PinchViewerHandle {
  cropDetails(): ImageCropDetails;
}

export interface PinchViewerProps {
  url: string;
  isSignedURL?: boolean | undefined;
  lockScale?: boolean | undefined;
  viewport?: Size | undefined;
  /** What the image has to cover. */
  boundingBox?: Box | undefined;
  ref?: Ref<PinchViewerHandle>;
}

const RESET_DELAY = 500;
const nowhere = { width: 0, height: 0 };

function Viewer({
  url,
  isSignedURL,
  lockScale = false,
  viewport = nowhere,
  boundingBox,
  ref,
}: PinchViewerProps) {
  const { Surface } = useSurface();
  const { dimensions } = useImageSource({ source: { uri: url }, isSignedURL });
  const size = fitImage(dimensions, viewport, Surface.orientation === 'portrait' || !!boundingBox);
  const fitted = { ...size, ...centreImage(size, viewport) };
  const box = boundingBox ?? { ...viewport, x: fitted.x, y: fitted.y };
  const { gesture, style, reset, zoomBy, getPlacement } = usePinchZoom({ fitted, box, lockScale });

  useImperativeHandle(ref, () => ({ cropDetails: () => getCropDetails(fitted, box, getPlacement()) }));

  const onTurned = useEffectEvent(reset);
  // biome-ignore lint/correctness/useExhaustiveDependencies: turning the device is what starts over.
  useEffect(() => {
    const timer = setTimeout(() => onTurned(), RESET_DELAY);
    return () => clearTimeout(timer);
  }, [Surface.orientation]);

  const area = useRef<HostInstance>(null);
  const onWheel = useEffectEvent((delta: number) => zoomBy(Math.exp(-delta / 400)));
  useEffect(() => (lockScale ? undefined : watchWheel(area.current, (delta) => onWheel(delta))), [lockScale]);

  if (!url) return null;
  return (
    <GestureDetector gesture={gesture} touchAction={lockScale ? 'pan-x' : 'none'}>
      <View ref={area} style={[styles.area, viewport]}>
        <ViewerLoadingOverlay loading={fitted.width === 0} showBackground={false} viewport={viewport} />
        <Animated.View
          style={[
            styles.image,
            { left: fitted.x, top: fitted.y, width: size.width, height: size.height },
            style,
          ]}
        >
          <Image source={{ uri: url }} isSignedURL={isSignedURL} style={size} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const isSameBox = (some?: object, other?: object) => JSON.stringify(some) === JSON.stringify(other);

/** One image that can be zoomed with two fingers, moved with one and put back by a double tap. */
export const PinchViewer = memo(
  Viewer,
  (before, after) =>
    before.url === after.url &&
    before.isSignedURL === after.isSignedURL &&
    before.lockScale === after.lockScale &&
    isSameBox(before.viewport, after.viewport) &&
    isSameBox(before.boundingBox, after.boundingBox),
);

const styles = StyleSheet.create({ area: { overflow: 'hidden' }, image: { position: 'absolute' } });
