import { LibreBaskerville_400Regular } from '@expo-google-fonts/libre-baskerville/400Regular';
import { LibreBaskerville_700Bold } from '@expo-google-fonts/libre-baskerville/700Bold';
import { RedHatDisplay_300Light } from '@expo-google-fonts/red-hat-display/300Light';
import { RedHatDisplay_400Regular } from '@expo-google-fonts/red-hat-display/400Regular';
import { RedHatDisplay_400Regular_Italic } from '@expo-google-fonts/red-hat-display/400Regular_Italic';
import { RedHatDisplay_500Medium } from '@expo-google-fonts/red-hat-display/500Medium';
import { RedHatDisplay_500Medium_Italic } from '@expo-google-fonts/red-hat-display/500Medium_Italic';
import { RedHatDisplay_700Bold } from '@expo-google-fonts/red-hat-display/700Bold';
import { RedHatDisplay_700Bold_Italic } from '@expo-google-fonts/red-hat-display/700Bold_Italic';
import { RobotoMono_400Regular } from '@expo-google-fonts/roboto-mono/400Regular';
import { begin, useHasEnded } from '@/core/timing/useHasEnded';
import { assetImages } from '@/design/images/assetImages';
import { loadFont } from '@/platform/texts/loadFont';
import { readPictures } from '@/platform/views/shippedPictures';

const fonts = {
  RobotoMono_400Regular,
  RedHatDisplay_300Light,
  RedHatDisplay_400Regular,
  RedHatDisplay_400Regular_Italic,
  RedHatDisplay_500Medium,
  RedHatDisplay_500Medium_Italic,
  RedHatDisplay_700Bold,
  RedHatDisplay_700Bold_Italic,
  LibreBaskerville_400Regular,
  LibreBaskerville_700Bold,
};

async function load(name: string, resource: Promise<unknown>): Promise<void> {
  try {
    await resource;
  } catch (error) {
    console.warn(`${name} could not be loaded`, error);
  }
}

// Begun with the start, while the rest of the app is still being read.
const resources = begin(
  Promise.all([
    ...Object.entries(fonts).map(([name, font]) => load(name, loadFont(name, font))),
    load('A picture', readPictures(assetImages)),
  ]),
);

/** True while fonts and pictures load. What fails is left out: the app starts without it. */
export const useCachedResources = (): boolean => !useHasEnded(resources);
