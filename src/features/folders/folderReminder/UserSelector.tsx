import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { MultiUserSelector } from '@/design/pickers/MultiUserSelector';
import { Box } from '@/design/primitives/Box';
import { useCandidates } from './useCandidates';
import { SELECTED_USERS_EVENT } from './usePeoplePicks';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
    TitleComponent={<TitleText title="For Who" />}
    RightAlignedComponent={<TextButton label="Done" useGoBack />}
  />
);

/** The field beneath follows each tap. */
export function UserSelector() {
  useScreenHeader(header);
  const {
    value,
    selectedDiscussionId,
    minSelectedUsers = 0,
  } = useRoute<RouteProp<Routes, 'UserSelector'>>().params;
  const [selectedUserIds, setSelectedUserIds] = useState(() => value.split(',').filter(Boolean));
  const candidates = useCandidates(selectedDiscussionId);
  const select = (userIds: string[]) => {
    setSelectedUserIds(userIds);
    emitEvent(SELECTED_USERS_EVENT, userIds);
  };
  return (
    <Box flex={1} backgroundColor="white">
      <MultiUserSelector
        selectMultiple
        users={candidates ?? []}
        selectedUserIds={selectedUserIds}
        minSelectedUsers={minSelectedUsers}
        onPress={select}
      />
    </Box>
  );
}
