import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { tellChange } from '@/core/data/changes';
import type { Routes } from '@/core/navigation/routes';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useStayWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useNavigateToAIPrompt } from '@/features/lists/listActions/useNavigateToAIPrompt';
import { ai, useIsGenerating } from '@/features/tools/aiFill';
import { useAINotification } from '@/features/tools/useAINotification';
import { useFollowTool } from '@/features/tools/useFollowTool';
import { useNoteQuery } from '@/graphql/operations.generated';
import { NoteForm } from './NoteForm';

/** One text that everybody in the folder writes. */
export function Note() {
  const { id } = useRoute<RouteProp<Routes, 'Note'>>().params ?? {};
  const query = useNoteQuery({ variables: { id }, fetchPolicy: 'network-only', skip: !id });
  const { data, previousData, error } = query;
  const note = data?.note ?? previousData?.note;
  useStayWhenGone(id, Boolean(note), error, !id || data?.note === null);
  useFollowTool(note);
  useNavigateToAIPrompt('Note');

  const aiGeneratingAt = note?.aiGeneratingAt;
  useAINotification({
    description: "while we're filling in your note.",
    generating: useIsGenerating(aiGeneratingAt),
  });
  useEffect(() => {
    if (id) ai.startTimeoutPolling({ id, aiGeneratingAt, onPoll: () => tellChange() });
  }, [id, aiGeneratingAt]);

  if (!id) return null;
  return (
    <Box flex={1} backgroundColor="white">
      <NoteForm id={id} note={note ?? undefined} />
      {!note && (
        <Box position="absolute" top={0} bottom={0} left={0} right={0} backgroundColor="white">
          {error ? (
            <LoadFailed text="This note can't be read right now." onTryAgain={() => tellChange()} />
          ) : (
            <ActivityIndicator size="large" />
          )}
        </Box>
      )}
    </Box>
  );
}
