import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/app/navigation/routes';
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
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { showEditFamilyNamePrompt } = useFamilyName();
  const { addCoverPhoto } = useAddCoverPhoto();
  const open = (screen: string) => () => navigation.navigate('SettingsStack', { screen });
  return (
    <OptionsPopover
      ActivationButton={FamilyOptionsButton}
      separatorIndices={[3]}
      options={[
        { label: 'Edit family name', onPress: showEditFamilyNamePrompt },
        { label: 'Add family photo', onPress: addCoverPhoto },
        { label: 'Add family members', onPress: open('AddFamily') },
        { label: 'Accept invite', onPress: open('JoinFamily') },
        { label: 'Edit profile', onPress: open('EditProfile') },
        { label: 'Manage family', onPress: open('Family') },
      ]}
    />
  );
}
