import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import {
  getFolderLayoutLabel,
  getFolderPhotoSizeLabel,
  getSortingOptionNameByType,
  getToolShortcutLabel,
} from '@/features/folders/viewLabels';
import { SectionLabel } from './SectionLabel';
import { ViewButton } from './ViewButton';

const VIEWS = [
  ['overview', 'All'],
  ['folders', 'Folders'],
  ['tools', 'Tools'],
  ['archived', 'Archived folders'],
  ['templates', 'Templates'],
] as const;
const SORTS = ['alphabetical', 'most_recent', 'created_at', 'edited_at', 'custom'];
const SHORTCUTS = ['recently_used', 'starred', 'primary'];

type Dashboard = Parameters<typeof saveSettingsFields<'dashboard'>>[1];

/** What the Folders tab shows, and how. */
export function FolderOptions({ onPressCloseDrawer }: { onPressCloseDrawer: () => void }) {
  const { findTabView, findTabToolShortcut, folders } = useReactiveSettings('dashboard');
  const [confirmAction] = useConfirmAction();

  const save = (fields: Dashboard) => saveSettingsFields('dashboard', fields).then(onPressCloseDrawer);
  const saveFolders = (fields: Partial<typeof folders>) =>
    save({ folders: { ...getSettingsValue('dashboard').folders, ...fields } });
  const choose = (
    title: string,
    values: readonly string[],
    label: (value: string) => string,
    onChoose: (value: string) => void,
  ) =>
    confirmAction(
      { title, options: values.map(label) },
      values.map((value) => () => onChoose(value)),
    );

  return (
    <>
      <SectionLabel label="Views" />
      {VIEWS.map(([view, label]) => (
        <ViewButton
          key={view}
          label={label}
          isCurrent={view === findTabView}
          onPress={() => save({ findTabView: view })}
        />
      ))}
      <SectionLabel label="Folders preferences" />
      <SettingButton
        label="Folder height"
        description={getFolderLayoutLabel(folders.layout)}
        onPress={() =>
          choose(
            'Choose which tile layout you would like.',
            ['flexible', 'fixed'],
            getFolderLayoutLabel,
            // Tiles of one height need photos of one shape.
            (layout) => saveFolders(layout === 'fixed' ? { layout, photoSize: '16:9' } : { layout }),
          )
        }
      />
      <SettingButton
        label="Folder cover photo size"
        description={getFolderPhotoSizeLabel(folders.photoSize)}
        disabled={folders.layout === 'fixed'}
        onPress={() =>
          choose(
            'Choose which size photo you would like on your tiles.',
            ['16:9', 'original'],
            getFolderPhotoSizeLabel,
            (photoSize) => saveFolders({ photoSize }),
          )
        }
      />
      <SettingButton
        label="Sort folders"
        description={getSortingOptionNameByType(folders.sortBy)}
        onPress={() =>
          choose('Sort your folders by...', SORTS, getSortingOptionNameByType, (sortBy) =>
            saveFolders({ sortBy }),
          )
        }
      />
      <SettingButton
        label="Tool shortcuts"
        description={getToolShortcutLabel(findTabToolShortcut)}
        onPress={() =>
          choose('Choose your preferred tool shortcut option.', SHORTCUTS, getToolShortcutLabel, (shortcut) =>
            save({ findTabToolShortcut: shortcut }),
          )
        }
      />
    </>
  );
}
