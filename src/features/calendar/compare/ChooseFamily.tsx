import { type RouteProp, useRoute } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { MultiUserSelector } from '@/design/pickers/MultiUserSelector';

const header = <BackHeader title="Choose family" />;

/** Whose day a column shows. */
export function ChooseFamily() {
  useScreenHeader(header);
  const { fieldId, selectedUserIds } = useRoute<RouteProp<Routes, 'ChooseFamily'>>().params;
  const { allDiscussionUsers } = useAllDiscussionUsers();
  const close = useCloseScreen();
  return (
    <MultiUserSelector
      users={allDiscussionUsers}
      selectedUserIds={selectedUserIds}
      onPress={(userIds) => {
        emitEvent('chooseFamily', { fieldId, userIds });
        close();
      }}
    />
  );
}
