import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { BackHeader } from '@/design/headers/BackHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { FamilyMemberOption } from './FamilyMemberOption';

const OPTIONS = [
  {
    key: 'collaborator',
    title: 'Account and profile',
    subtitle: 'Partners, spouses, and older children you want to work with in Tarvo',
    description: 'Requires invite and email confirmation',
  },
  {
    key: 'profile-only',
    title: 'Profile only',
    subtitle: 'Younger children, pets, and dependents you want to plan for in Tarvo.',
  },
] as const;

/** Asks whether the new member of the family is to have an account. */
export function AddFamily() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const [selected, setSelected] = useState<string>('collaborator');
  const goOn = () =>
    navigation.navigate(selected === 'collaborator' ? 'InviteStack' : 'AddFamilyMemberProfile');
  useScreenHeader(
    <BackHeader
      title="Add family"
      backLabel="Cancel"
      RightAlignedComponent={<TextButton label="Next" onPress={goOn} />}
    />,
  );
  return (
    <ScrollView>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" role="radiogroup" paddingTop="m">
        {OPTIONS.map(({ key, ...option }) => (
          <FamilyMemberOption
            key={key}
            {...option}
            selected={key === selected}
            onPress={() => setSelected(key)}
          />
        ))}
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
