import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { TextButton } from '@/design/headers/TextButton';
import { useGoBack } from '@/design/headers/useGoBack';

export function SaveCustomOrderButton() {
  const goBack = useGoBack();
  const save = async () => {
    const dashboard = getSettingsValue('dashboard');
    await saveLocalSettings({
      dashboard: { ...dashboard, folders: { ...dashboard.folders, sortBy: 'custom' } },
    });
    goBack();
  };
  return <TextButton label="Save" onPress={() => void save()} />;
}
