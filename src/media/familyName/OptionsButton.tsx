import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { NestedScreen, Routes } from '@/core/navigation/routes';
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
  const navigation = useNavigation<NavigationProp<Routes>>();
  const open = (place: NestedScreen) => () => navigation.navigate('SettingsStack', place);
  return (
    <OptionsPopover
      ActivationButton={FamilyOptionsButton}
      separatorIndices={[3]}
      options={[
        { label: 'Edit family name', onPress: showEditFamilyNamePrompt },
        { label: 'Add family photo', onPress: addCoverPhoto },
        { label: 'Add family members', onPress: open({ screen: 'AddFamily' }) },
        { label: 'Accept invite', onPress: open({ screen: 'JoinFamily' }) },
        { label: 'Edit profile', onPress: open({ screen: 'EditProfile' }) },
        { label: 'Manage family', onPress: open({ screen: 'Family' }) },
      ]}
    />
  );
}
