import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { Routes } from '@/core/navigation/routes';
import { onceAnswered } from '@/core/state/dialogs';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { Banner } from '@/design/forms/Banner';
import { FormError } from '@/design/forms/FormError';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { LastingNoticeRoom } from '@/design/layout/LastingNoticeRoom';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { Box } from '@/design/primitives/Box';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { TarvoZuntoEmptyState } from '@/features/lists/listScreen/TarvoZuntoEmptyState';
import { useEditStarredTool } from '@/features/tools/useEditStarredTool';
import type { NoteInfoFragment } from '@/graphql/operations.generated';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { SandboxedPage } from '@/platform/views/SandboxedPage';
import { EditNoteHeader } from './editor/EditNoteHeader';
import { EditorToolbar } from './editor/EditorToolbar';
import { editorPage } from './editor/editorPage';
import { useEditMode } from './editor/useEditMode';
import { useSetupEditor } from './editor/useSetupEditor';
import { useTypeAhead } from './editor/useTypeAhead';
import { CreateLinkModal } from './links/CreateLinkModal';
import { LinkTooltip } from './links/LinkTooltip';
import { useNoteLinks } from './links/useNoteLinks';
import { useConfirmDeleteNote } from './useConfirmDeleteNote';
import { useInsertImage } from './useInsertImage';
import { useNoteSync } from './useNoteSync';

const EMPTY_STATE_TOP = 100;

interface NoteFormProps {
  id: string;
  /** Nothing until it has arrived; the editor loads meanwhile. */
  note: NoteInfoFragment | undefined;
}

/** A note with its editor, which is created once: what others write comes into it. */
export function NoteForm({ id, note }: NoteFormProps) {
  const { navigate } = useNavigation();
  const { externalChatId = '', autofocus } = useRoute<RouteProp<Routes, 'Note'>>().params;
  const { isEditing: isFocused, text, tools, endEditing } = useEditMode();
  const isEditing = isFocused && note !== undefined;
  const { editor, selectedFormats, onFormat, onMessage } = useSetupEditor({
    onChange: (html) => sync.handleOnHtmlChange(html),
    onRestart: () => sync.showAgain(),
    onPicture: (uri, place) => void image.insert(uri, place),
    ...text,
    onEscape: () => blur(),
    onScroll: () => links.hideTooltip(),
    onSelectionChange: (place) => void links.onSelectionChange(place),
  });
  const sync = useNoteSync(id, note, editor);
  const links = useNoteLinks(editor);
  const image = useInsertImage(editor, note?.discussion?.id);

  const { hideTooltip } = links;
  const hideTooltipAfterEditing = useEffectEvent(hideTooltip);
  useEffect(() => {
    if (!isEditing) hideTooltipAfterEditing();
  }, [isEditing]);

  const blur = () => {
    editor.ask('blur');
    endEditing();
  };
  useHandleAppStateChange({ onInactive: blur, onBackgrounded: blur });
  useTypeAhead(editor, note !== undefined, autofocus);

  const [Options, showOptions] = useOptionsMenu();
  const renamePrompt = useRef<NativePromptHandle>(null);
  const { handleEditStarredTool } = useEditStarredTool();
  const [confirmDeleteNote] = useConfirmDeleteNote({ id, onDelete: useGoBack() });
  const sayNotSaved = useNotSavedNotice();
  const openPrompt = () => {
    blur();
    renamePrompt.current?.show();
    if (isEditing) onceAnswered(() => void editor.ask('focus'));
  };
  useScreenHeader(
    <EditNoteHeader
      isEditing={isEditing}
      name={note?.name ?? ''}
      onPressTitle={openPrompt}
      onPressOptions={note && (() => showOptions())}
      onPressMedia={() => void image.pick()}
      onPressDone={blur}
      {...tools}
    />,
  );

  return (
    <KeyboardAvoidingView style={styles.fill}>
      <Banner visible={image.isUploading} text="Image Uploading..." />
      <FormError key={sync.failure} message={sync.failure} />
      <SurfaceAwareContainer flex={1}>
        <SandboxedPage
          ref={(page) => editor.setPage(page)}
          html={editorPage}
          label="Note"
          onFocus={text.onFocus}
          onMessage={onMessage}
        />
        <LinkTooltip {...links.tooltip} {...tools} />
      </SurfaceAwareContainer>
      {sync.isEmpty && (
        <Box
          position="absolute"
          left={0}
          right={0}
          style={{ top: EMPTY_STATE_TOP, pointerEvents: 'box-none' }}
        >
          <TarvoZuntoEmptyState promptType="Note" />
        </Box>
      )}
      <LastingNoticeRoom />
      <EditorToolbar
        visible={isEditing}
        selectedFormats={selectedFormats}
        onFormat={onFormat}
        onLinkButtonPress={() => void links.handleLinkButtonPress()}
        {...tools}
      />
      <CreateLinkModal
        visible={links.isSheetVisible}
        editorSelection={links.editorSelection}
        onRequestClose={links.closeSheet}
        onCreateLink={links.handleCreateLink}
      />
      <NativePrompt
        ref={renamePrompt}
        title="Rename Note"
        showTextInput
        textInputValue={note?.name ?? ''}
        cancelButtonLabel="Cancel"
        acceptButtonLabel="Save"
        acceptButtonBold
        onAccept={(name) => {
          if (name.trim()) sync.rename(name.trim()).catch(sayNotSaved);
        }}
      />
      <Options
        options={[
          {
            icon: 'StarOutline',
            title: note?.favorite ? 'Remove bookmark' : 'Bookmark this item',
            onPress: () => {
              handleEditStarredTool({ id, type: 'Note', favorite: !note?.favorite }).catch(sayNotSaved);
            },
          },
          {
            icon: 'FolderArrowUp',
            title: 'Move to another folder',
            onPress: () => navigate('FolderPicker', { itemId: id, toolType: 'Note', externalChatId }),
          },
          { icon: 'Pencil', title: 'Rename this note', onPress: openPrompt },
          { icon: 'Trash', title: 'Delete this note', onPress: confirmDeleteNote },
        ]}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
