import { useWatch } from 'react-hook-form';
import { Icon } from '@/design/icons/Icon';
import { calculateAspectRatioMultiplier, getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ImageUploadField } from './ImageUploadField';
import type { RecipeFormValues } from './recipeFormValues';

/** The recipe's cover photo, as wide as the form. */
export function Photo() {
  const photoUrl = useWatch<RecipeFormValues, 'photoUrl'>({ name: 'photoUrl' });
  const [MeasuredView, layout] = useMeasuredView();
  const width = layout?.width ?? 0;
  const height = getAspectHeightFromWidth(width, '3:2');
  return (
    <MeasuredView withoutStyle width="100%" aspectRatio={calculateAspectRatioMultiplier('3:2')}>
      <ImageUploadField
        name="photoUrl"
        accessibilityLabel={photoUrl ? 'Change the cover photo' : 'Add a cover photo'}
        width={width}
        height={height}
        withBorderRadius={false}
        showEditIndicator={Boolean(photoUrl)}
        EmptyComponent={
          <Box
            width={width}
            height={height}
            alignItems="center"
            justifyContent="center"
            rowGap="s"
            backgroundColor="whiteDarkest"
          >
            <Icon name="ImageUpload" color="grey" />
            <Text color="greyDarkest">Add a Cover Photo</Text>
          </Box>
        }
      />
    </MeasuredView>
  );
}
