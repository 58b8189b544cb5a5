import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
import { mixTexts, unsigned } from './mixTexts';

export interface NoteText {
  version: number;
  body: string;
}

/** Sent again as it was, with its key, until it is known whether the server has it. */
export interface SentText {
  key: string;
  body: string;
}

/** Written over the version given, which said what `before` says. */
export interface UnsavedText extends NoteText {
  before: string;
  sent: SentText;
}

/** The note as the server has it after a save: with the text in it, or without, as somebody had saved before. */
export interface SaveAnswer {
  isSaved: boolean;
  note: NoteText;
}

interface NoteSyncOptions {
  /** Stores the text over the version that this device has read. */
  save: (text: SentText, version: number) => Promise<SaveAnswer>;
  /**
   * Puts a text into the editor, in the place of `now`, and gives it back as the editor writes it. Nothing when the
   * editor has gone on meanwhile: what it says by then is about to be heard.
   */
  show: (body: string, now?: string) => Promise<string | null>;
  /** Keeps what the server hasn't got yet, should the app end before; nothing once it has. */
  keep: (text: UnsavedText | undefined) => void;
  /** Whether somebody else has saved what was kept last: another tab does, when the system lets this one sleep. */
  wasSent: () => boolean;
  /** Hands over what was left unsaved before. Asked for once the note is there. */
  takeUp: () => UnsavedText | undefined;
  /** Hears why a text isn't stored; nothing once it is. */
  onFailure: (error: unknown) => void;
}

const PAUSE_MS = 500;
const RETRY_MS = 5000;

/**
 * Keeps the text of an editor and the one that the server has in step. What others have saved is mixed with what was
 * typed here since the version that both began with.
 */
export function createNoteSync(first: NoteSyncOptions) {
  let options = first;
  /** What the server has, as far as this device knows, in the editor's writing. */
  let known: NoteText | undefined;
  /** The same as the server writes it, if it was read. */
  let read: string | undefined;
  let typed: string | undefined;
  /** Without an answer so far: nobody knows whether what arrives contains it. */
  let sent: SentText | undefined;
  /** What was kept since: another tab may send it for this one. */
  let handedOut: string[] = [];
  let arrived: NoteText | undefined;
  let isBusy = false;
  let hasEnded = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stopTimer = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const saveIn = (pause: number) => {
    stopTimer();
    if (!hasEnded) timer = setTimeout(() => void saveNow(), pause);
  };

  const hear = (text: NoteText) => {
    if (text.version > (arrived?.version ?? -1)) arrived = text;
  };

  const learn = (version: number, body: string) => {
    known = { version, body };
    sent = undefined;
    handedOut = handedOut.slice(handedOut.indexOf(body) + 1);
    options.onFailure(undefined);
  };

  const learnOfOthers = () => {
    const body = handedOut.at(-1);
    if (!known || body === undefined || !options.wasSent()) return;
    learn(known.version, body);
    read = undefined;
  };

  const show = async (body: string, now?: string) => {
    isBusy = true;
    const shown = await options.show(body, now);
    isBusy = false;
    return shown;
  };

  function unsavedText(): UnsavedText | undefined {
    if (!known) return undefined;
    const { version, body: before } = known;
    const body = typed ?? before;
    if (!sent && body === before) return undefined;
    sent ??= { key: randomUUID(), body };
    return { version, before, sent, body };
  }

  async function saveNow(): Promise<void> {
    stopTimer();
    if (!known || hasEnded) return;
    if (isBusy && !sent) {
      // It is just being mixed.
      saveIn(PAUSE_MS);
      return;
    }
    if (!isBusy) learnOfOthers();
    const text = unsavedText();
    options.keep(text);
    if (!text) return;
    handedOut.push(text.body);
    if (isBusy) return;
    isBusy = true;
    let isRefused = false;
    try {
      const { isSaved, note } = await options.save(text.sent, text.version);
      if (isSaved) {
        learn(text.version + 1, text.sent.body);
        read = undefined;
      }
      sent = undefined;
      hear(note);
    } catch (error) {
      options.onFailure(error);
      isRefused = CombinedGraphQLErrors.is(error);
      if (isRefused) sent = undefined;
    }
    isBusy = false;
    // What the server never got is sent until it has it; what it refuses once it refuses again.
    if (sent) saveIn(typed === text.body ? RETRY_MS : PAUSE_MS);
    else await goOn(isRefused ? text.sent.body : undefined);
  }

  /** Takes in what has arrived, and then saves what had to wait. */
  async function goOn(refused?: string): Promise<void> {
    await take();
    const isDue = sent !== undefined || timer === undefined;
    if (isDue && !isBusy && (refused === undefined || typed !== refused)) await saveNow();
  }

  /** Goes on where the app, or this note, had been closed. */
  async function restore({ version, body, before, sent: lost }: UnsavedText): Promise<void> {
    known = { version, body: before };
    sent = lost;
    handedOut = [body];
    typed = (await show(body)) ?? body;
  }

  async function take(): Promise<void> {
    if (isBusy || hasEnded || !arrived) return;
    const left = known ? undefined : options.takeUp();
    if (left) await restore(left);
    learnOfOthers();
    const { version, body } = arrived;
    if (version <= (known?.version ?? -1)) return;
    const isThis = (text?: string) => text !== undefined && unsigned(text) === unsigned(body);
    const own = isThis(read) ? known?.body : [known?.body, ...handedOut, typed].find(isThis);
    if (sent && own !== sent.body) return;
    if (own !== undefined) {
      learn(version, own);
    } else {
      const before = known?.body;
      const now = typed ?? before;
      const isMixed = before !== undefined && now !== undefined && now !== before;
      const shown = await show(isMixed ? mixTexts(before, now, body) : body, now);
      if (shown === null) {
        if (typed !== now) await take();
        return;
      }
      typed = isMixed ? shown : undefined;
      known = { version, body: isMixed ? body : shown };
      handedOut = [];
    }
    read = body;
    await take();
  }

  return {
    update(next: NoteSyncOptions): void {
      options = next;
    },
    read(text: NoteText): void {
      hear(text);
      void goOn();
    },
    /** For an editor that had to start anew. */
    async showAgain(): Promise<void> {
      const body = typed ?? known?.body;
      if (body !== undefined) typed = (await options.show(body)) ?? body;
    },
    type(body: string): void {
      typed = body;
      saveIn(PAUSE_MS);
      void take();
    },
    saveNow,
    /** When the editor closes. Gives what the server may not have yet. */
    end(): UnsavedText | undefined {
      const text = unsavedText();
      options.keep(text);
      hasEnded = true;
      stopTimer();
      return text;
    },
  };
}

export type NoteSync = ReturnType<typeof createNoteSync>;
