import { EllipsisButton } from '@/shared/components/headers/EllipsisButton';
import { OptionsPopover } from '@/shared/components/menus/OptionsPopover';
import { useAddCoverPhoto } from '../coverPhotos/useAddCoverPhoto';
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
