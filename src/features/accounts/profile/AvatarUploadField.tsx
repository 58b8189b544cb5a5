import { useController, useFormContext } from 'react-hook-form';
import { errorSentence } from '@/core/data/errors';
import { showAlert } from '@/core/state/dialogs';
import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { useHoldForm } from '@/design/forms/Form';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { type AvatarVariant, avatarVariants } from '@/design/theme/variants';
import { useUploadPublicImage } from '@/media/uploads/useUploadPublicImage';

interface AvatarUploadFieldProps {
  /** The field of the form that holds the picture's address. */
  name: string;
  /** Gives the avatar its colour. */
  user?: { id: string } | undefined;
  avatarVariant?: AvatarVariant;
  onChangeValue?: (url: string) => void;
}

export function AvatarUploadField({
  name,
  user,
  avatarVariant = 'profilePhoto',
  onChangeValue,
}: AvatarUploadFieldProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const [pickImage, status] = useUploadPublicImage('library', true, '1:1', true);
  const isBusy = status !== 'idle';
  useHoldForm(isBusy);
  const uri = isBusy ? undefined : (field.value as string);
  const { width } = avatarVariants[avatarVariant];

  const upload = async () => {
    try {
      const url = await pickImage();
      if (!url) return;
      setValue(name, url, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
      onChangeValue?.(url);
    } catch (error) {
      showAlert('An error occurred.', errorSentence(error), [{ text: 'Ok' }]);
    }
  };

  const label = uri ? 'Edit profile photo' : 'Add profile photo';
  return (
    <Button disabled={isBusy} disabledOpacity={1} onPress={upload}>
      <Box alignItems="center" rowGap="xs">
        {isBusy || uri ? (
          <Avatar variant={avatarVariant} uri={uri} backgroundColor={getAvatarColorForId(user?.id)} />
        ) : (
          <Shape variant="circle" size={width + 5}>
            <Icon name="UserSilhouette" size={width} />
          </Shape>
        )}
        <Text color="ctaPrimaryText" fontWeight="medium">
          {isBusy ? `${status}...` : label}
        </Text>
      </Box>
    </Button>
  );
}
