import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { SectionLabel } from './SectionLabel';

export const getAssignTasksToLabel = (ownerId: string | undefined) => (ownerId ? 'Me' : "Don't assign");

/** How the To-dos tab looks, and whom new to-dos go to. */
export function TodosScreenOptions() {
  const { showFolderColors, defaultOwnerId } = useReactiveSettings('todosScreen');
  const [confirmAction] = useConfirmAction();

  const chooseOwner = () => {
    const owners = [reactiveCurrentUserId(), undefined];
    confirmAction(
      {
        title: 'Choose who you would like the default assignee to be for new tasks.',
        options: owners.map(getAssignTasksToLabel),
      },
      owners.map((owner) => () => void saveSettingsFields('todosScreen', { defaultOwnerId: owner })),
    );
  };

  return (
    <>
      <SectionLabel label="To-do preferences" />
      <OptionToggleButton
        label="Folder colors"
        selected={showFolderColors}
        onPress={() =>
          saveSettingsFields('todosScreen', {
            showFolderColors: !getSettingsValue('todosScreen').showFolderColors,
          })
        }
      />
      <SettingButton
        label="Assign new tasks to"
        description={getAssignTasksToLabel(defaultOwnerId)}
        onPress={chooseOwner}
      />
    </>
  );
}
