import { PillButton } from '@/shared/components/buttons/PillButton';
import { Box } from '@/shared/components/primitives/Box';
import { BoxShadow } from '@/shared/components/shadows/BoxShadow';
import type { SpacingName } from '@/shared/components/theme/styleInputs';
import { buttonVariants } from '@/shared/components/theme/variants';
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
