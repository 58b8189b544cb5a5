import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { SectionDataFragment } from '@/graphql/operations.generated';
import { useDeleteSection } from './useDeleteSection';
import { useEditSection } from './useEditSection';

export interface SectionActionsHandle {
  /** Makes a section the one that the others are about. */
  setSection: (section: SectionDataFragment) => void;
  showRenameSectionPrompt: () => void;
  showDeleteSectionConfirmation: () => void;
}

interface SectionActionsProps {
  listId: string;
  ref?: Ref<SectionActionsHandle>;
}

/** The questions behind a section's menu. */
export function SectionActions({ listId, ref }: SectionActionsProps) {
  const [section, setSection] = useState<SectionDataFragment>();
  const prompt = useRef<NativePromptHandle>(null);
  const [Confirmation, showConfirmation] = useOptionsMenu();
  const { handleEditSection } = useEditSection();
  const { subtitle, actions } = useDeleteSection();
  const sayNotSaved = useNotSavedNotice();
  useImperativeHandle(ref, () => ({
    setSection,
    showRenameSectionPrompt: () => prompt.current?.show(),
    showDeleteSectionConfirmation: () => showConfirmation(),
  }));
  const rename = (name: string) => {
    if (name && section) handleEditSection(section.id, { name }, listId).catch(sayNotSaved);
  };
  return (
    <>
      <NativePrompt
        ref={prompt}
        title="Rename this section"
        showTextInput
        textInputValue={section?.name ?? ''}
        cancelButtonLabel="Cancel"
        acceptButtonLabel="Save"
        acceptButtonBold
        onAccept={rename}
      />
      <Confirmation type="confirm" subtitle={subtitle} options={actions(section)} />
    </>
  );
}
