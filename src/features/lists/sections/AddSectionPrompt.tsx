import type { Ref } from 'react';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { SectionDataFragment } from '@/graphql/operations.generated';
import { useAddSection } from './useAddSection';

export interface AddSectionPromptProps {
  discussionId: string | null | undefined;
  listId: string;
  /** Gets the new section. */
  onAccept?: ((section: SectionDataFragment) => void) | undefined;
  ref?: Ref<NativePromptHandle>;
}

export function AddSectionPrompt({ discussionId, listId, onAccept, ref }: AddSectionPromptProps) {
  const { handleAddSection } = useAddSection();
  const sayNotSaved = useNotSavedNotice();
  const add = async (name: string) => {
    if (!name) return;
    try {
      const { data } = await handleAddSection(discussionId, listId, name);
      const section = data?.createSection?.section;
      if (section) onAccept?.(section);
    } catch (error) {
      sayNotSaved(error);
    }
  };
  return (
    <NativePrompt
      ref={ref}
      title="Add a section"
      showTextInput
      cancelButtonLabel="Cancel"
      acceptButtonLabel="Add"
      acceptButtonBold
      onAccept={add}
    />
  );
}
