import { getSettingsValue, saveLocalSettings } from '@/app/state/settings';
import { TextButton } from '@/shared/components/headers/TextButton';
import { useGoBack } from '@/shared/components/headers/useGoBack';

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
