import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import { TextButton } from '@/design/headers/TextButton';
import { useGoBack } from '@/design/headers/useGoBack';

export function SaveCustomOrderButton() {
  const goBack = useGoBack();
  const save = async () => {
    const { folders } = getSettingsValue('dashboard');
    await saveSettingsFields('dashboard', { folders: { ...folders, sortBy: 'custom' } });
    goBack();
  };
  return <TextButton label="Save" onPress={() => void save()} />;
}
