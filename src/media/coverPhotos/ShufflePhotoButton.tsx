import { IconButton } from '@/design/headers/IconButton';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { usePhotoShuffle } from './usePhotoShuffle';

export function ShufflePhotoButton() {
  const { isShuffling, toggleShuffle } = usePhotoShuffle();
  return (
    <BoxShadow outerOffset={[0, 1]} innerOffset={[0, 1]} borderRadius="iconButton">
      <IconButton
        variant="iconOnly"
        icon="ArrowShuffleFilled"
        accessibilityLabel={`Turn ${isShuffling ? 'off' : 'on'} photo shuffling`}
        size={21}
        opacity={1}
        backgroundColor="white"
        color={isShuffling ? 'green' : 'softBlack'}
        onPress={toggleShuffle}
      />
    </BoxShadow>
  );
}
