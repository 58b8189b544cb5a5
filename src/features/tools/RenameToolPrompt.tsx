import type { Ref } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { useEditList } from './useEditList';

export interface RenameToolPromptProps {
  title: string;
  listId: string;
  listType: ListTypeEnum;
  name: string | null | undefined;
  reminderUserIds?: string[] | undefined;
  ref?: Ref<NativePromptHandle>;
}

/** Asks for another name of a recipe box or meal plan. */
export function RenameToolPrompt({
  title,
  listId,
  listType,
  name,
  reminderUserIds,
  ref,
}: RenameToolPromptProps) {
  const { handleEditList } = useEditList({ listType });
  const sayNotSaved = useNotSavedNotice();
  const rename = (text: string) => {
    if (!text) return;
    handleEditList(listId, text, undefined, reminderUserIds).then(
      () => Analytics.track('rename_tool', { type: listType, name: text }),
      sayNotSaved,
    );
  };
  return (
    <NativePrompt
      ref={ref}
      title={title}
      showTextInput
      textInputValue={name ?? ''}
      cancelButtonLabel="Cancel"
      acceptButtonLabel="Save"
      acceptButtonBold
      onAccept={rename}
    />
  );
}
