import { useEffect, useEffectEvent } from 'react';
import { LayoutAnimation } from 'react-native';
import { COVER_PHOTO_SWAP_INTERVAL_IN_SECONDS } from '@/core/config/constants';
import { saveLocalSettings, useReactiveSettings } from '@/core/state/settings';

/** Whether the family's photos take turns, everywhere at once. */
export function usePhotoShuffle() {
  const coverPhotos = useReactiveSettings('coverPhotos');
  const isShuffling = coverPhotos?.shuffle === 'on';
  const toggleShuffle = () =>
    void saveLocalSettings({ coverPhotos: { ...coverPhotos, shuffle: isShuffling ? 'off' : 'on' } });
  return { isShuffling, toggleShuffle };
}

/** Shows the next photo every few seconds while there is one and shuffling is on. */
export function usePhotoTurns(hasMore: boolean, onTurn: () => void) {
  const { isShuffling } = usePhotoShuffle();
  const isRunning = hasMore && isShuffling;
  const turn = useEffectEvent(() => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    onTurn();
  });
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => turn(), COVER_PHOTO_SWAP_INTERVAL_IN_SECONDS * 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
}
