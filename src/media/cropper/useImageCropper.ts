import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import type { Routes } from '@/core/navigation/routes';
import { addListener } from '@/core/state/eventBus';
import type { CropImageEvent } from './ImageCropper';

let stopHearing = () => {};

/** Gives a function that opens the crop screen. Its caller hears of the crop, even if it has left the screen by then. */
export function useImageCropper(onCropped: (crop: CropImageEvent) => void) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (image: { url: string; imageId?: string }) => {
    const uuid = randomUUID();
    stopHearing();
    stopHearing = addListener('cropImage', (crop) => {
      if (crop.uuid === uuid) onCropped(crop);
    });
    navigation.navigate('ImageCropper', { ...image, isSignedURL: true, uuid });
  };
}
