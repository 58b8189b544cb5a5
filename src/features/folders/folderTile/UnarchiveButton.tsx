import { useState } from 'react';
import { ActionButton } from '@/design/buttons/ActionButton';
import { translateColorValues } from '@/design/theme/colorMaths';
import { useArchiveFolder } from '../data/folderActions';
import type { FolderRecord } from './tileItem';

export function UnarchiveButton({ item }: { item: FolderRecord }) {
  const [, , darker, mid] = translateColorValues(item.background ?? undefined);
  const [disabled, setDisabled] = useState(false);
  const archiveFolder = useArchiveFolder();
  const unarchive = async () => {
    setDisabled(true);
    await archiveFolder({ discussionId: item.id, archived: false });
    setDisabled(false);
  };
  return (
    <ActionButton
      variant="secondaryAction"
      label="Unarchive"
      labelColor={mid}
      backgroundColor={darker}
      disabled={disabled}
      onPress={unarchive}
    />
  );
}
