import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { DefaultListKind, Routes } from '@/core/navigation/routes';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useDefaultList } from '@/features/folders/defaultLists/useDefaultList';

interface DefaultListButtonProps {
  label: string;
  type: DefaultListKind;
}

/** Which list new entries of a kind go to. */
function DefaultListButton({ label, type }: DefaultListButtonProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { list } = useDefaultList(type);
  return (
    <SettingButton
      label={label}
      description={list?.name ?? undefined}
      onPress={() => navigation.navigate('ChooseDefaultList', { type, setDefaultOnly: true })}
    />
  );
}

export const DefaultEventsFolderButton = () => <DefaultListButton label="Primary event list" type="events" />;
export const DefaultTasksFolderButton = () => <DefaultListButton label="Primary to-do list" type="tasks" />;
export const DefaultMealPlanButton = () => <DefaultListButton label="Primary meal plan" type="mealplan" />;
export const DefaultRecipesButton = () => <DefaultListButton label="Primary recipe box" type="recipebox" />;

/** Which folder gets the events that the assistant makes of forwarded letters. */
export function DefaultZuntoEventsFolderButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { currentUser } = useCurrentUser();
  return (
    <SettingButton
      label="Tarvo Zunto event list"
      description={currentUser?.appSetting?.defaultTarvoZuntoDiscussion?.name ?? undefined}
      onPress={() => navigation.navigate('ChooseTarvoZuntoFolder')}
    />
  );
}
