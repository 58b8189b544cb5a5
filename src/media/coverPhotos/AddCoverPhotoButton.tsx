import { PillButton } from '@/design/buttons/PillButton';
import { Box } from '@/design/primitives/Box';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import type { SpacingName } from '@/design/theme/styleInputs';
import { buttonVariants } from '@/design/theme/variants';
import { useAddCoverPhoto } from './useAddCoverPhoto';

export function AddCoverPhotoButton({ marginLeft }: { marginLeft?: SpacingName }) {
  const { loading, addCoverPhoto } = useAddCoverPhoto();
  return (
    <Box marginLeft={marginLeft}>
      <BoxShadow outerOffset={[0, 1]} innerOffset={[0, 1]} borderRadius="pillButton">
        <PillButton
          iconName="CameraFilled"
          label={loading ? 'Uploading...' : 'Add family photo'}
          disabled={loading}
          backgroundColor="white"
          height={buttonVariants.headerIconButton.height as number}
          paddingHorizontal="m"
          onPress={addCoverPhoto}
        />
      </BoxShadow>
    </Box>
  );
}

export function EmptyCoverPhoto() {
  return (
    <Box variant="centered">
      <AddCoverPhotoButton />
    </Box>
  );
}
