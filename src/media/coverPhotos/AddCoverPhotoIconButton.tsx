import { IconButton } from '@/design/headers/IconButton';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { useAddCoverPhoto } from './useAddCoverPhoto';

export function AddCoverPhotoIconButton() {
  const { addCoverPhoto } = useAddCoverPhoto();
  return (
    <BoxShadow outerOffset={[0, 1]} innerOffset={[0, 1]} borderRadius="iconButton">
      <IconButton
        variant="iconOnly"
        icon="CameraFilled"
        accessibilityLabel="Add family photo"
        size={21}
        opacity={1}
        backgroundColor="white"
        onPress={addCoverPhoto}
      />
    </BoxShadow>
  );
}
