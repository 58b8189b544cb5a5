import { EllipsisButton } from '@/design/headers/EllipsisButton';
import { OptionsPopover } from '@/design/menus/OptionsPopover';
import { useAddCoverPhoto } from '@/media/coverPhotos/useAddCoverPhoto';
import { useFamilyName } from './useFamilyName';

const FamilyOptionsButton = ({ onPress }: { onPress: () => void }) => (
  <EllipsisButton
    accessibilityLabel="Family options"
    size={6}
    spacing="xxxs"
    color="grey"
    onPress={onPress}
  />
);

export function OptionsButton() {
  const { showEditFamilyNamePrompt } = useFamilyName();
  const { addCoverPhoto } = useAddCoverPhoto();
  return (
    <OptionsPopover
      ActivationButton={FamilyOptionsButton}
      options={[
        { label: 'Edit family name', onPress: showEditFamilyNamePrompt },
        { label: 'Add family photo', onPress: addCoverPhoto },
      ]}
    />
  );
}
