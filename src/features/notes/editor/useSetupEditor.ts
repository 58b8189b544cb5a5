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
  show: (body: string, placeholder: string) => string;
  html: () => string;
  focus: () => void;
  blur: () => void;
  format: (name: string, value: unknown) => void;
  selection: () => EditorSelection | null;
  insertLink: (replaced: string, text: string, link: string) => void;
  insertImage: (url: string) => void;
}

type EditorEvent =
  | { event: 'ready' | 'restart' | 'focus' | 'blur' | 'scroll' }
  | { event: 'change'; html: string }
  | { event: 'picture'; uri: string }
  | { event: 'formats'; formats: SelectedFormats }
  | ({ event: 'selection' } & CaretPlace);

interface EditorListeners {
  onChange: (html: string) => void;
  /** The system had ended the editor's page, and it is empty again. */
  onRestart: () => void;
  /** Somebody has pasted or dropped one. */
  onPicture: (uri: string) => void;
  onFocus: () => void;
  onBlur: () => void;
  onScroll: () => void;
  onSelectionChange: (place: CaretPlace) => void;
}

/** Speaks with the page in which a note is written. What is asked before it has loaded waits. */
function createEditor() {
  const answers = new Map<number, (result: never) => void>();
  const waiting: string[] = [];
  let page: SandboxedPageHandle | null = null;
  let isReady = false;
  let last = 0;
  return {
    isOpen: () => page !== null,
    setPage(handle: SandboxedPageHandle | null): void {
      page = handle;
    },
    ask<Name extends keyof Commands>(
      name: Name,
      ...inputs: Parameters<Commands[Name]>
    ): Promise<ReturnType<Commands[Name]>> {
      last += 1;
      const id = last;
      const text = JSON.stringify({ id, name, inputs });
      if (name === 'focus') page?.focus();
      if (isReady) page?.send(text);
      else waiting.push(text);
      return new Promise((resolve) => answers.set(id, resolve));
    },
    /** Gives what happened, or nothing for an answer. */
    hear(text: string): EditorEvent | undefined {
      const message = JSON.parse(text);
      if (message.event === 'ready' && isReady) return { event: 'restart' };
      if (message.event === 'ready') {
        isReady = true;
        for (const request of waiting.splice(0)) page?.send(request);
      }
      if (message.event) return message;
      answers.get(message.id)?.(message.result as never);
      answers.delete(message.id);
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
    if (message?.event === 'change') listeners.onChange(message.html);
    if (message?.event === 'restart') listeners.onRestart();
    if (message?.event === 'picture') listeners.onPicture(message.uri);
    if (message?.event === 'focus') listeners.onFocus();
    if (message?.event === 'blur') listeners.onBlur();
    if (message?.event === 'scroll') listeners.onScroll();
    if (message?.event === 'selection') listeners.onSelectionChange(message);
    if (message?.event !== 'formats') return;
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
