import { useController, useFormContext } from 'react-hook-form';
import { errorSentence } from '@/core/data/errors';
import { showAlert } from '@/core/state/dialogs';
import { Button } from '@/design/buttons/Button';
import { useHoldForm } from '@/design/forms/Form';
import { Icon } from '@/design/icons/Icon';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Shape } from '@/design/primitives/Shape';
import { borderRadii } from '@/design/theme/tokens';
import { useUploadPublicImage } from '@/media/uploads/useUploadPublicImage';

interface ImageUploadFieldProps {
  /** The field of the form that holds the picture's address. */
  name: string;
  accessibilityLabel: string;
  width: number;
  height: number;
  withBorderRadius?: boolean;
  showEditIndicator?: boolean;
  /** Shown without a picture, and while one is on its way. */
  EmptyComponent?: ComponentInput;
}

export function ImageUploadField({
  name,
  accessibilityLabel,
  width,
  height,
  withBorderRadius = true,
  showEditIndicator = false,
  EmptyComponent,
}: ImageUploadFieldProps) {
  const { setValue } = useFormContext();
  const url: string | null | undefined = useController({ name }).field.value;
  const [pickImage, status] = useUploadPublicImage('library', true);
  const isIdle = status === 'idle';
  useHoldForm(!isIdle);

  const pick = async () => {
    try {
      const picked = await pickImage();
      if (picked) setValue(name, picked, { shouldDirty: true, shouldTouch: true });
    } catch (error) {
      showAlert('An error occurred.', errorSentence(error), [{ text: 'Ok' }]);
    }
  };
  return (
    <Button accessibilityLabel={accessibilityLabel} disabled={!isIdle} disabledOpacity={1} onPress={pick}>
      <Box>
        {isIdle && url ? (
          <Image
            source={{ uri: url }}
            contentFit="cover"
            style={{ width, height, borderRadius: withBorderRadius ? borderRadii.previewImageField : 0 }}
          />
        ) : (
          renderPropsComponent(EmptyComponent)
        )}
        {showEditIndicator && isIdle && (
          <Shape variant="circle" size={36} backgroundColor="white" position="absolute" top={20} right={20}>
            <Icon name="Pencil" size={16} />
          </Shape>
        )}
      </Box>
    </Button>
  );
}
