import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { type DialogButton, showDialog } from '@/core/state/dialogs';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { LightStatusBar } from '@/design/navigation/LightStatusBar';
import { Box } from '@/design/primitives/Box';
import type { FlatList } from '@/design/scrolling/FlatList';
import { useImageCropper } from '@/media/cropper/useImageCropper';
import { ViewerLoadingOverlay } from '@/media/cropper/ViewerLoadingOverlay';
import { CoverPhotoViewerHeader } from './CoverPhotoViewerHeader';
import { ImageCarousel } from './ImageCarousel';
import { PageArrows } from './PageArrows';
import { useCoverPhotos, useDestroyCoverPhoto } from './useCoverPhotos';
import { type CoverPhoto, useCurrentUserPhotos } from './useCurrentUserPhotos';
import { showUploadError } from './useHandlePhotoUpload';
import { usePhotoShuffle } from './usePhotoShuffle';

const RETURN_DELAY = 500;

/** The family's photos, one to a page, with all that can be done to them. */
export function CoverPhotoViewer() {
  const close = useCloseScreen();
  const { width } = useWindowDimensions();
  const { photos, totalCount } = useCurrentUserPhotos();
  const { loading, pickImage, uploadCoverPhoto, adjustCoverPhoto } = useCoverPhotos();
  const { handleDestroyCoverPhoto } = useDestroyCoverPhoto();
  const { isShuffling, toggleShuffle } = usePhotoShuffle();

  const list = useRef<FlatList<CoverPhoto>>(null);
  // By id: the list may change, and turning the device moves it.
  const [shownId, setShownId] = useState<string>();
  const index = Math.max(
    photos.findIndex(({ id }) => id === shownId),
    0,
  );
  const photo = photos[index];
  const show = (place: number, animated = false) =>
    list.current?.scrollToOffset({ offset: width * place, animated });

  // Somebody else may give them another order. Only browsers go along with the photo in sight.
  const follow = useEffectEvent(() => {
    if (photo?.id === shownId) show(index);
  });
  const order = photos.map(({ id }) => id).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new order moves the photo
  useEffect(() => follow(), [order]);

  // The primary photo leads the list, so a changed list is seen from its start.
  const shownCount = useRef(0);
  useEffect(() => {
    const isChanged = shownCount.current > 0 && shownCount.current !== photos.length;
    shownCount.current = photos.length;
    if (!isChanged) return;
    const timer = setTimeout(() => {
      list.current?.scrollToOffset({ offset: 0, animated: false });
      setShownId(undefined);
    }, RETURN_DELAY);
    return () => clearTimeout(timer);
  }, [photos.length]);

  const openCropper = useImageCropper(async ({ originalImageURI, imageId, imageCropDetails }) => {
    const isSaved = imageId
      ? await adjustCoverPhoto(originalImageURI, imageId, imageCropDetails)
      : await uploadCoverPhoto(originalImageURI, imageCropDetails);
    if (isSaved) close();
  });
  const add = async () => {
    const [asset] = await pickImage();
    if (asset) openCropper({ url: asset.uri });
  };
  const remove = async () => {
    try {
      await handleDestroyCoverPhoto(photo?.id);
    } catch (error) {
      showUploadError(error);
      return;
    }
    const remaining = photos.length - 1;
    if (remaining === 0) close();
    else if (index === remaining) show(remaining - 1);
  };

  const showOptions = () => {
    const buttons: DialogButton[] = [{ text: 'Add new photo', onPress: add }];
    if (photo) {
      const isPrimary = photos.findIndex(({ cover }) => cover) === index;
      buttons.unshift({
        text: isPrimary ? 'Adjust cover photo' : 'Make primary photo',
        onPress: () => openCropper({ url: photo.url ?? '', imageId: photo.id }),
      });
      if (photos.length > 1) {
        const text = `Turn ${isShuffling ? 'off' : 'on'} photo shuffling`;
        buttons.push({ text, onPress: () => [toggleShuffle(), close()] });
      }
      buttons.push({ text: 'Delete photo', style: 'destructive', onPress: remove });
    }
    showDialog({ kind: 'actionSheet', buttons: [...buttons, { text: 'Cancel', style: 'cancel' }] });
  };

  return (
    <Box flex={1} backgroundColor="softBlack">
      <LightStatusBar />
      <CoverPhotoViewerHeader
        subtitle={totalCount ? `${index + 1} of ${totalCount}` : undefined}
        onPressOptions={showOptions}
      />
      <ImageCarousel
        ref={list}
        images={photos}
        index={index}
        onIndexChange={(place) => setShownId(photos[place]?.id)}
      />
      <PageArrows index={index} count={photos.length} onTurn={(place) => show(place, true)} />
      <ViewerLoadingOverlay loading={loading} />
    </Box>
  );
}
