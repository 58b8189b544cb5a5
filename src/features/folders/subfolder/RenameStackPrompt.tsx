import type { Ref } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditStack } from '../rearrange/useEditStack';

interface RenameStackPromptProps {
  stack: { id: string; name: string | null };
  ref: Ref<NativePromptHandle>;
}

export function RenameStackPrompt({ stack, ref }: RenameStackPromptProps) {
  const { handleEditStack } = useEditStack();
  const sayNotSaved = useNotSavedNotice();
  const rename = (name: string) => {
    if (!name) return;
    Analytics.track('folders_rename_subfolder', { from: stack.name, to: name });
    handleEditStack(stack.id, { name }).catch((error) => {
      sendError(error);
      sayNotSaved(error);
    });
  };
  return (
    <NativePrompt
      ref={ref}
      title="Rename this subfolder"
      showTextInput
      textInputValue={stack.name ?? ''}
      cancelButtonLabel="Cancel"
      acceptButtonLabel="Save"
      acceptButtonBold
      onAccept={rename}
    />
  );
}
