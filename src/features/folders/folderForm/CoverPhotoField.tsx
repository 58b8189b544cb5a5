import { useWatch } from 'react-hook-form';
import { NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { useHoldForm } from '@/design/forms/Form';
import { Icon } from '@/design/icons/Icon';
import { calculateAspectRatioMultiplier, getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { ImageBackground } from '@/design/images/ImageBackground';
import { useImageSource } from '@/design/images/imageSource';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';
import { useFolderPhotoUrl } from '../folderTile/useFolderPhotoUrl';
import type { FolderPhoto } from './folderFormValues';
import type { useFolderPhoto } from './useFolderPhoto';

interface CoverPhotoFieldProps {
  photo: ReturnType<typeof useFolderPhoto>;
}

export function CoverPhotoField({ photo }: CoverPhotoFieldProps) {
  const coverPhoto: FolderPhoto | null = useWatch({ name: 'coverPhoto' });
  useHoldForm(photo.loading);
  const [MeasuredView, layout] = useMeasuredView();
  const [confirmAction] = useConfirmAction();
  const width = layout?.width ?? 0;
  const height = getAspectHeightFromWidth(width, '16:9');

  const edit = () =>
    confirmAction({ options: ['Adjust photo', 'Change photo', 'Delete photo'], destructiveButtonIndex: 2 }, [
      photo.adjust,
      () => void photo.pick(),
      photo.remove,
    ]);
  return (
    <MeasuredView withoutStyle width="100%" aspectRatio={calculateAspectRatioMultiplier('16:9')}>
      <Button
        borderRadius="folder"
        height={height}
        disabled={photo.loading}
        disabledOpacity={1}
        onPress={coverPhoto ? edit : () => void photo.pick()}
      >
        <Box width={width} height={height} alignItems="center" justifyContent="center">
          {coverPhoto ? (
            <PreviewPhoto coverPhoto={coverPhoto} width={width} />
          ) : (
            <ImageBackground
              source={pictures['cover-photos/folder_cover_photo_bg']}
              contentFit="cover"
              style={{ width, height }}
            />
          )}
          <StatusIndicator
            text={photo.loading ? 'Uploading...' : `${coverPhoto ? 'Edit' : 'Add'} cover photo`}
          />
        </Box>
      </Button>
    </MeasuredView>
  );
}

function PreviewPhoto({ coverPhoto, width }: { coverPhoto: FolderPhoto; width: number }) {
  const uri = useFolderPhotoUrl(coverPhoto as Parameters<typeof useFolderPhotoUrl>[0], '16:9') ?? '';
  const { dimensions } = useImageSource({ source: { uri }, isSignedURL: true });
  if (dimensions.width === 0) return null;
  const height = dimensions.height * (width / dimensions.width);
  return <Image source={{ uri }} isSignedURL contentFit="cover" style={{ width, height }} />;
}

const StatusIndicator = ({ text }: { text: string }) => (
  <Box
    position="absolute"
    left={0}
    right={0}
    height={100}
    alignItems="center"
    justifyContent="center"
    opacity={0.8}
  >
    <Box>
      <SimpleShadow offset={[0, 1]} distance={4} opacity={0.1} borderRadius="pillButton">
        <Box
          variant="basicRow"
          columnGap="xs"
          height={NAVIGATION_HEADER_BUTTON_HEIGHT}
          paddingHorizontal="s"
          backgroundColor="white"
          borderRadius="pillButton"
        >
          <Icon name="CameraFilled" size={16} />
          <Text variant="subtext" fontWeight="medium">
            {text}
          </Text>
        </Box>
      </SimpleShadow>
    </Box>
  </Box>
);
