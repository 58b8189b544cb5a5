import { useRef, useState } from 'react';
import type { SandboxedPageHandle } from '@/platform/views/SandboxedPage.types';

export type SelectedFormats = Readonly<Record<string, unknown>>;

export interface EditorSelection {
  text: string;
  link?: string;
}

/** Where the caret stands, and the link that it stands in or behind. */
export interface CaretPlace {
  link?: string;
  top: number;
  left: number;
}

interface Commands {
  /** Nothing when the editor no longer says what it did. */
  show: (body: string, placeholder: string, now?: string) => string | null;
  html: () => string;
  focus: () => void;
  write: (text: string) => void;
  blur: () => void;
  format: (name: string, value: unknown) => void;
  selection: () => EditorSelection | null;
  insertLink: (replaced: string, text: string, link: string) => void;
  /** Remembers under a key where the caret stands. */
  keepPlace: (key: string) => void;
  insertImage: (url: string, key: string) => void;
}

type EditorEvent =
  | { event: 'ready' | 'focus' | 'blur' | 'escape' | 'scroll' }
  | { event: 'change'; html: string }
  | { event: 'picture'; uri: string; place: string }
  | ({ event: 'caret'; formats: SelectedFormats } & CaretPlace);

interface EditorListeners {
  onChange: (html: string) => void;
  /** The system had ended the editor's page, and it is empty again. */
  onRestart: () => void;
  /** Somebody has pasted or dropped one. */
  onPicture: (uri: string, place: string) => void;
  onFocus: () => void;
  onBlur: () => void;
  onEscape: () => void;
  onScroll: () => void;
  onSelectionChange: (place: CaretPlace) => void;
}

interface Request {
  text: string;
  answer: (result: never) => void;
}

/** Speaks with the page in which a note is written. What is asked before it has loaded waits. */
function createEditor() {
  const requests = new Map<number, Request>();
  let page: SandboxedPageHandle | null = null;
  let isReady = false;
  let last = 0;
  return {
    isOpen: () => page !== null,
    setPage(handle: SandboxedPageHandle | null): void {
      page = handle;
    },
    /** The page has loaded; or anew, and empty, after the system had ended it. */
    begin(restoreText: () => void): void {
      const unanswered = [...requests.values()];
      if (isReady) restoreText();
      isReady = true;
      for (const { text } of unanswered) page?.send(text);
    },
    ask<Name extends keyof Commands>(
      name: Name,
      ...inputs: Parameters<Commands[Name]>
    ): Promise<ReturnType<Commands[Name]>> {
      last += 1;
      const id = last;
      const text = JSON.stringify({ id, name, inputs });
      // The next key already belongs where the focus goes.
      if (name === 'focus' || name === 'format') page?.focus();
      if (name === 'blur') page?.blur();
      if (isReady) page?.send(text);
      return new Promise((answer) => requests.set(id, { text, answer }));
    },
    /** Gives what happened, or nothing for an answer. */
    hear(text: string): EditorEvent | undefined {
      const message = JSON.parse(text);
      if (message.event) return message;
      requests.get(message.id)?.answer(message.result as never);
      requests.delete(message.id);
      return undefined;
    },
  };
}

export type NoteEditor = ReturnType<typeof createEditor>;

/** The handle of the note's editor, and the formats at its caret. */
export function useSetupEditor(listeners: EditorListeners) {
  const [editor] = useState(createEditor);
  const [selectedFormats, setSelectedFormats] = useState<SelectedFormats>({});
  const formats = useRef('{}');

  const onMessage = (text: string) => {
    const message = editor.hear(text);
    if (message?.event === 'ready') editor.begin(listeners.onRestart);
    if (message?.event === 'change') listeners.onChange(message.html);
    if (message?.event === 'picture') listeners.onPicture(message.uri, message.place);
    if (message?.event === 'focus') listeners.onFocus();
    if (message?.event === 'blur') listeners.onBlur();
    if (message?.event === 'escape') listeners.onEscape();
    if (message?.event === 'scroll') listeners.onScroll();
    if (message?.event !== 'caret') return;
    listeners.onSelectionChange(message);
    // Most keys leave them as they are.
    const next = JSON.stringify(message.formats);
    if (next !== formats.current) setSelectedFormats(message.formats);
    formats.current = next;
  };
  return {
    editor,
    selectedFormats,
    onFormat: (name: string, value: unknown) => void editor.ask('format', name, value),
    onMessage,
  };
}
