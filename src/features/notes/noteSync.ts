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
  /** Keeps what the server hasn't got yet, should the app end before; nothing once it has. */
  keep: (text: NoteText | undefined) => void;
  /** Hears why a text isn't stored; nothing once it is. */
  onFailure: (error: unknown) => void;
}

const PAUSE_MS = 500;
const RETRY_MS = 5000;

/** The addresses of pictures are signed anew now and then. */
const unsigned = (body: string) => body.replace(/(src="[^"?]*)\?[^"]*/g, '$1');

/** Keeps the text of an editor and the one that the server has in step. The editor's text is the truth. */
export function createNoteSync(first: NoteSyncOptions, kept?: NoteText) {
  let options = first;
  /** What the server has, as far as this device knows. */
  let known: NoteText | undefined;
  let typed: string | undefined;
  let sent: string | undefined;
  let arrived: NoteText | undefined;
  let isBusy = false;
  let hasEnded = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const saveIn = (pause: number) => {
    clearTimeout(timer);
    if (!hasEnded) timer = setTimeout(() => void saveNow(), pause);
  };

  const settle = () => {
    options.onFailure(undefined);
    if (typed === undefined || typed === known?.body) options.keep(undefined);
  };

  async function saveNow(): Promise<void> {
    clearTimeout(timer);
    if (!known || typed === undefined || hasEnded) return;
    if (typed === known.body) {
      options.keep(undefined);
      return;
    }
    const body = typed;
    options.keep({ version: known.version, body });
    if (isBusy) return;
    isBusy = true;
    sent = body;
    try {
      const version = await options.save({ version: known.version, body });
      known = { version, body };
      sent = undefined;
      settle();
    } catch (error) {
      options.onFailure(error);
      // What the server refuses once it refuses again; what it never got is sent until it has it.
      if (!CombinedGraphQLErrors.is(error)) saveIn(RETRY_MS);
    }
    isBusy = false;
    await take();
    if (typed !== undefined && typed !== body) saveIn(PAUSE_MS);
  }

  /** A text that this device has neither read nor sent takes the editor's place, with whatever isn't stored yet. */
  async function take(): Promise<void> {
    if (isBusy || !arrived || arrived.version <= (known?.version ?? -1)) return;
    const { version, body } = arrived;
    const own = [known?.body, sent, typed].find((text) => text && unsigned(text) === unsigned(body));
    if (own) {
      known = { version, body: own };
      settle();
      if (typed !== undefined && typed !== own) saveIn(PAUSE_MS);
      return;
    }
    const left = known === undefined && kept?.version === version ? kept.body : undefined;
    isBusy = true;
    const shown = await options.show(left ?? body);
    isBusy = false;
    sent = undefined;
    known = { version, body: left === undefined ? shown : body };
    // What was typed until then went with the text before.
    typed = left === undefined ? undefined : shown;
    if (left === undefined) options.keep(undefined);
    else saveIn(0);
    await take();
  }

  return {
    update(next: NoteSyncOptions): void {
      options = next;
    },
    read(text: NoteText): void {
      arrived = text;
      take();
    },
    /** For an editor that had to start anew. */
    showAgain(): void {
      const body = typed ?? known?.body;
      if (body !== undefined) void options.show(body);
    },
    type(body: string): void {
      typed = body;
      saveIn(PAUSE_MS);
    },
    /** When the editor closes; what can't be sent goes on being tried. */
    saveNow,
    end(): void {
      hasEnded = true;
      clearTimeout(timer);
    },
  };
}

export type NoteSync = ReturnType<typeof createNoteSync>;
