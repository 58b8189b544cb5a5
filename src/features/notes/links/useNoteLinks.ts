import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef, useState } from 'react';
import { ShortUrlDocument, useCreateShortUrlMutation } from '@/graphql/operations.generated';
import type { CaretPlace, NoteEditor } from '../editor/useSetupEditor';
import type { LinkTarget, NewLink } from './CreateLinkModal';
import { HIDDEN_TOOLTIP } from './LinkTooltip';

const withScheme = (url: string) => (/^https?:\/\//.test(url) ? url : `https://${url}`);

/** The links of a note: stored short, shown long. */
export function useNoteLinks(editor: NoteEditor) {
  const client = useApolloClient();
  const [createShortUrl] = useCreateShortUrlMutation();
  const [editorSelection, setEditorSelection] = useState<LinkTarget>();
  const [isSheetVisible, setSheetVisible] = useState(false);
  const [tooltip, setTooltip] = useState(HIDDEN_TOOLTIP);
  const shownLink = useRef<string>(undefined);
  /** Another one each time that the sheet opens. */
  const opening = useRef<object>(undefined);

  useEffect(() => {
    if (!isSheetVisible) return undefined;
    // Whoever closes the sheet goes on writing.
    return () => void editor.ask('focus');
  }, [isSheetVisible, editor]);

  const longUrlOf = async (url: string) => {
    const answer = await client.query({ query: ShortUrlDocument, variables: { url } }).catch(() => undefined);
    return answer?.data?.shortUrl?.longUrl ?? url;
  };

  const closeSheet = () => {
    opening.current = undefined;
    setSheetVisible(false);
  };

  const hideTooltip = () => {
    shownLink.current = undefined;
    setTooltip(HIDDEN_TOOLTIP);
  };

  return {
    editorSelection,
    isSheetVisible,
    closeSheet,
    tooltip,
    hideTooltip,

    async handleLinkButtonPress() {
      const selection = await editor.ask('selection');
      if (selection) {
        const { text, link } = selection;
        setEditorSelection(text ? { text, url: link && (await longUrlOf(link)) } : { url: '' });
      }
      opening.current = {};
      setSheetVisible(true);
    },

    async handleCreateLink({ text, url }: NewLink): Promise<void> {
      const longUrl = withScheme(url);
      const asked = opening.current;
      const { data } = await createShortUrl({ variables: { input: { url: longUrl } } });
      const link = data?.createShortUrl?.shortUrl?.url ?? longUrl;
      // Whoever has pressed "Cancel" meanwhile writes on elsewhere.
      if (opening.current !== asked) return;
      await editor.ask('insertLink', editorSelection?.text ?? '', text, link);
      closeSheet();
    },

    async onSelectionChange({ link, top, left }: CaretPlace) {
      if (!link) {
        hideTooltip();
        return;
      }
      shownLink.current = link;
      const longUrl = await longUrlOf(link);
      // The caret may have gone on meanwhile.
      if (shownLink.current === link) setTooltip({ longUrl, shortUrl: link, top, left });
    },
  };
}
