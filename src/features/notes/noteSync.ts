import { CombinedGraphQLErrors } from '@apollo/client/errors';

export interface NoteText {
  version: number;
  body: string;
}

interface NoteSyncOptions {
  /** Stores the text over the version that this device has read, and gives the new one. */
  save: (text: NoteText) => Promise<number>;
  /** Puts a text into the editor, and gives it back as the editor writes it. */
  show: (body: string) => Promise<string>;
  /** Hears why a text isn't stored; nothing once it is. */
  onFailure: (error: unknown) => void;
}

const PAUSE_MS = 500;
const RETRY_MS = 5000;

/** Keeps the text of an editor and the one that the server has in step. The editor's text is the truth. */
export function createNoteSync(first: NoteSyncOptions) {
  let options = first;
  /** What the server has, as far as this device knows. */
  let known: NoteText | undefined;
  let typed: string | undefined;
  let isSaving = false;
  let arrived: NoteText | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const saveIn = (pause: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => void saveNow(), pause);
  };

  async function saveNow(): Promise<void> {
    clearTimeout(timer);
    if (!known || isSaving || typed === undefined || typed === known.body) return;
    const body = typed;
    isSaving = true;
    try {
      const version = await options.save({ version: known.version, body });
      known = { version, body };
      options.onFailure(undefined);
    } catch (error) {
      options.onFailure(error);
      // What the server refuses once it refuses again; what it never got is sent until it has it.
      if (!CombinedGraphQLErrors.is(error)) saveIn(RETRY_MS);
    }
    isSaving = false;
    await take();
    if (typed !== body) saveIn(PAUSE_MS);
  }

  /** A text that this device has neither read nor sent takes the editor's place, with whatever isn't stored yet. */
  async function take(): Promise<void> {
    if (isSaving || !arrived || arrived.version <= (known?.version ?? -1)) return;
    const { version, body } = arrived;
    known = { version, body };
    typed = undefined;
    const shown = await options.show(body);
    if (known.version === version) known = { version, body: shown };
  }

  return {
    update(next: NoteSyncOptions): void {
      options = next;
    },
    read(text: NoteText): void {
      arrived = text;
      take();
    },
    type(body: string): void {
      typed = body;
      saveIn(PAUSE_MS);
    },
    /** When the editor closes; what can't be sent goes on being tried. */
    saveNow,
  };
}
