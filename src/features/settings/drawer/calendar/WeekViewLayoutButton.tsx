import { Analytics } from '@/core/reporting/analytics';
import { saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';

export function WeekViewLayoutButton({ onPressCloseDrawer }: { onPressCloseDrawer?: () => void }) {
  const { weekViewLayout } = useReactiveSettings('calendar');
  const [confirmAction] = useConfirmAction();
  const save = async (layout: typeof weekViewLayout) => {
    await saveSettingsFields('calendar', { weekViewLayout: layout });
    Analytics.track('calendar_view_changed', { from: 'week', to: 'week', layout });
    onPressCloseDrawer?.();
  };
  return (
    <SettingButton
      label="Week view layout"
      description={weekViewLayout === 'default' ? 'Comfortable' : 'Compact'}
      onPress={() =>
        confirmAction(
          { title: 'Choose which week view layout you would like', options: ['Comfortable', 'Compact'] },
          [() => void save('default'), () => void save('compact')],
        )
      }
    />
  );
}
