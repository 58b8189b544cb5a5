import { Analytics } from '@/core/reporting/analytics';
import { type NoteInput, useCreateNoteMutation } from '@/graphql/operations.generated';

export function useAddNote() {
  const [createNote] = useCreateNoteMutation();
  return async ({ version: _, ...input }: NoteInput & { version?: unknown }, onAfter?: () => void) => {
    const result = await createNote({ variables: { input: { input } } });
    onAfter?.();
    Analytics.track('create_note');
    return result;
  };
}
