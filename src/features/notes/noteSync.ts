import { CombinedGraphQLErrors } from '@apollo/client/errors';

export interface NoteText {
  version: number;
  body: string;
}

export interface StoredText extends NoteText {
  /** Saved last by another person, whose text replaces what is being written here. */
  isTheirs: boolean;
}

/** Written over the version given, which said what `before` says. */
export interface UnsavedText extends NoteText {
  before: string;
}

interface NoteSyncOptions {
  /** Stores the text over the version that this device has read, and gives the new one. */
  save: (text: NoteText) => Promise<number>;
  /** Puts a text into the editor, but for what was written over `before`. Gives it back as the editor writes it. */
  show: (body: string, before?: string) => Promise<string>;
  /** Keeps what the server hasn't got yet, should the app end before; nothing once it has. */
  keep: (text: UnsavedText | undefined) => void;
  /** Hears why a text isn't stored; nothing once it is. */
  onFailure: (error: unknown) => void;
}

const PAUSE_MS = 500;
const RETRY_MS = 5000;

/** The addresses of pictures are signed anew now and then. */
const unsigned = (body: string) => body.replace(/(src="[^"?]*)\?[^"]*/g, '$1');

/** Keeps the text of an editor and the one that the server has in step. The editor's text is the truth. */
export function createNoteSync(first: NoteSyncOptions, kept?: UnsavedText) {
  let options = first;
  /** From before the app ended. */
  let unsaved = kept;
  /** What the server has, as far as this device knows, in the editor's writing. */
  let known: NoteText | undefined;
  /** The same as the server writes it, if it was read. */
  let read: string | undefined;
  let typed: string | undefined;
  /** Since the last answer. */
  let sent: string[] = [];
  let arrived: StoredText | undefined;
  let isBusy = false;
  /** The last failure was the server's, which remains to be read when another text has come since. */
  let isRefused = false;
  let hasEnded = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const saveIn = (pause: number) => {
    clearTimeout(timer);
    if (!hasEnded) timer = setTimeout(() => void saveNow(), pause);
  };

  const learn = (version: number, body: string) => {
    known = { version, body };
    sent = [];
    options.onFailure(undefined);
    if (typed === undefined || typed === body) options.keep(undefined);
    else saveIn(PAUSE_MS);
  };

  const show = async (body: string, before?: string) => {
    isBusy = true;
    const shown = await options.show(body, before);
    isBusy = false;
    return shown;
  };

  async function saveNow(): Promise<void> {
    clearTimeout(timer);
    if (!known || typed === undefined || hasEnded) return;
    if (typed === known.body) {
      options.keep(undefined);
      return;
    }
    const body = typed;
    const { version, body: before } = known;
    options.keep({ version, body, before });
    if (isBusy) return;
    isBusy = true;
    sent.push(body);
    try {
      learn(await options.save({ version, body }), body);
      read = undefined;
    } catch (error) {
      options.onFailure(error);
      isRefused = CombinedGraphQLErrors.is(error);
      // What the server refuses once it refuses again; what it never got is sent until it has it.
      if (typed !== body) saveIn(PAUSE_MS);
      else if (!isRefused) saveIn(RETRY_MS);
    }
    isBusy = false;
    await take();
  }

  /** Goes on where the app had ended. */
  async function restore({ version, body, before }: UnsavedText): Promise<void> {
    unsaved = undefined;
    known = { version, body: before };
    typed = await show(body);
    saveIn(0);
  }

  /** A text that this device has neither read nor sent takes the editor's place. */
  async function take(): Promise<void> {
    if (isBusy || !arrived) return;
    if (unsaved) await restore(unsaved);
    if (arrived.version <= (known?.version ?? -1)) return;
    const { version, body, isTheirs } = arrived;
    const isThis = (text?: string) => text !== undefined && unsigned(text) === unsigned(body);
    const own = isThis(read) ? known?.body : [known?.body, ...sent, typed].find(isThis);
    read = body;
    if (own !== undefined) {
      learn(version, own);
      return;
    }
    // Nothing gets lost when one person writes on two devices, or while the note is being filled.
    const before = isTheirs ? undefined : known?.body;
    const shown = await show(body, before);
    if (before !== undefined && typed !== undefined && typed !== before) {
      typed = shown;
      learn(version, body);
    } else {
      known = { version, body: shown };
      // What was typed until then went with the text before.
      typed = undefined;
      sent = [];
      options.keep(undefined);
      if (!isRefused) options.onFailure(undefined);
    }
    await take();
  }

  return {
    update(next: NoteSyncOptions): void {
      options = next;
    },
    read(text: StoredText): void {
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
