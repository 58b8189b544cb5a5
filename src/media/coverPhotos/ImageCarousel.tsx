import type { Ref } from 'react';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { FlatList } from '@/design/scrolling/FlatList';
import { PinchViewer } from '@/media/cropper/PinchViewer';
import type { CoverPhoto } from './useCurrentUserPhotos';

interface ImageCarouselProps {
  images: readonly CoverPhoto[];
  /** Of the photo that is shown, also after the window has changed. */
  index: number;
  onIndexChange: (index: number) => void;
  ref: Ref<FlatList<CoverPhoto>>;
}

/** One photo to a page, each as large as the window. */
export function ImageCarousel({ images, index: shown, onIndexChange, ref }: ImageCarouselProps) {
  const viewport = useWindowDimensions();
  const { width } = viewport;
  return (
    <FlatList
      key={width}
      ref={ref}
      data={images}
      keyExtractor={({ id }) => id}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      initialScrollIndex={shown}
      initialNumToRender={1}
      windowSize={3}
      scrollEventThrottle={100}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Turned while it glides, a list tells the end of that once it is gone, from a place without a size.
        if (layoutMeasurement.width > 0) onIndexChange(Math.round(contentOffset.x / width));
      }}
      renderItem={({ item }) => (
        <Box {...viewport} overflow="hidden">
          <PinchViewer url={item.url ?? ''} isSignedURL lockScale viewport={viewport} />
        </Box>
      )}
    />
  );
}
