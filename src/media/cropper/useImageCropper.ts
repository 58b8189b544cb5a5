import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useId } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { addListener } from '@/core/state/eventBus';
import type { CropImageEvent } from './ImageCropper';

/** Gives a function that opens the crop screen. Only the caller that opened it hears of the crop. */
export function useImageCropper(onCropped: (crop: CropImageEvent) => void) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const uuid = `${useRoute().key}${useId()}`;
  const handle = useEffectEvent(onCropped);
  useEffect(
    () =>
      addListener<CropImageEvent>('cropImage', (crop) => {
        if (crop.uuid === uuid) handle(crop);
      }),
    [uuid],
  );
  return (image: { url: string; imageId?: string }) =>
    navigation.navigate('ImageCropper', { ...image, isSignedURL: true, uuid });
}
