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

/** What this device knows of a note that has loaded. */
interface Texts {
  /** What the server has, as the editor writes it; `asRead` as the server does, if it was read from there. */
  serverText: NoteText & { asRead?: string };
  editorText: string;
  /** Has no answer so far: nobody knows whether what arrives contains it. */
  waitingSave?: SentText | undefined;
  /** What was kept since the server had `serverText`: another tab may save it for this one. */
  keptTexts: string[];
}

/** What was written here, if the server's text is the same: then nothing has to be shown. */
function findOwn({ serverText, keptTexts, editorText }: Texts, body: string): string | undefined {
  const isSame = (text?: string) => text !== undefined && unsigned(text) === unsigned(body);
  if (isSame(serverText.asRead)) return serverText.body;
  return [serverText.body, ...keptTexts, editorText].find(isSame);
}

/**
 * Keeps the text of an editor and the one that the server has in step. `takeIn` puts what others have saved into the
 * editor, mixed with what was typed here since the version that both began with. `saveNow` saves what the editor says.
 */
export function createNoteSync(first: NoteSyncOptions) {
  let options = first;
  /** One thing at a time: what is typed or arrives while a text is saved or shown waits for the end of that. */
  let step: 'resting' | 'saving' | 'showing' | 'closed' = 'resting';
  /** Nothing before the note has loaded. */
  let texts: Texts | undefined;
  /** The last that came from the server, taken in or not. */
  let newest: NoteText | undefined;
  /** Runs while somebody types, and until a failed save is tried again. */
  let timer: ReturnType<typeof setTimeout> | undefined;

  function stopTimer(): void {
    clearTimeout(timer);
    timer = undefined;
  }

  function goOnIn(pause: number): void {
    stopTimer();
    if (step === 'closed') return;
    timer = setTimeout(() => {
      timer = undefined;
      void goOn();
    }, pause);
  }

  function rest(): void {
    if (step !== 'closed') step = 'resting';
  }

  async function show(body: string, now?: string): Promise<string | null> {
    step = 'showing';
    const shown = await options.show(body, now);
    rest();
    return shown;
  }

  function hear(text: NoteText): void {
    if (text.version > (newest?.version ?? -1)) newest = text;
  }

  /** The server has a text that was written here. */
  function settle(serverText: Texts['serverText']): void {
    if (!texts) return;
    const keptTexts = texts.keptTexts.slice(texts.keptTexts.indexOf(serverText.body) + 1);
    texts = { serverText, editorText: texts.editorText, keptTexts };
    options.onFailure(undefined);
  }

  function settleWhatOtherTabSaved(): void {
    const body = texts?.keptTexts.at(-1);
    if (texts && body !== undefined && options.wasSent()) settle({ version: texts.serverText.version, body });
  }

  /** Shows the note for the first time, or what had been left unsaved in it. */
  async function open({ version, body }: NoteText): Promise<void> {
    const left = options.takeUp();
    if (left) {
      const serverText = { version: left.version, body: left.before };
      texts = { serverText, editorText: left.body, waitingSave: left.sent, keptTexts: [left.body] };
      texts.editorText = (await show(left.body)) ?? left.body;
    } else {
      const shown = (await show(body)) ?? body;
      texts = { serverText: { version, body: shown, asRead: body }, editorText: shown, keptTexts: [] };
    }
  }

  async function takeIn(): Promise<void> {
    if (step !== 'resting' || !newest) return;
    if (!texts) {
      await open(newest);
      return takeIn();
    }
    settleWhatOtherTabSaved();
    const { version, body } = newest;
    const { serverText, editorText, waitingSave } = texts;
    if (version <= serverText.version) return;
    const own = findOwn(texts, body);
    // Its answer says whether this text contains it.
    if (waitingSave && waitingSave.body !== own) return;
    if (own !== undefined) {
      settle({ version, body: own, asRead: body });
      return;
    }
    const isMixed = editorText !== serverText.body;
    const next = isMixed ? mixTexts(serverText.body, editorText, body) : body;
    const shown = await show(next, editorText);
    // Somebody is writing on: what they write has been heard meanwhile, or a word is still being composed.
    if (shown === null) return texts.editorText === editorText ? goOnIn(PAUSE_MS) : takeIn();
    texts = {
      serverText: { version, body: isMixed ? body : shown, asRead: body },
      editorText: shown,
      keptTexts: [],
    };
    return takeIn();
  }

  /** What the server hasn't got, as far as anybody knows. A save without an answer is repeated as it was. */
  function unsavedText(): UnsavedText | undefined {
    if (!texts) return undefined;
    const { serverText, editorText: body } = texts;
    if (!texts.waitingSave && body === serverText.body) return undefined;
    texts.waitingSave ??= { key: randomUUID(), body };
    return { version: serverText.version, before: serverText.body, sent: texts.waitingSave, body };
  }

  async function saveNow(): Promise<void> {
    stopTimer();
    if (!texts || step === 'closed') return;
    if (step === 'showing') return goOnIn(PAUSE_MS);
    if (step === 'resting') settleWhatOtherTabSaved();
    const text = unsavedText();
    options.keep(text);
    if (!text) return;
    texts.keptTexts.push(text.body);
    if (step === 'saving') return;

    step = 'saving';
    let isRefused = false;
    try {
      const { isSaved, note } = await options.save(text.sent, text.version);
      if (isSaved) settle({ version: text.version + 1, body: text.sent.body });
      texts.waitingSave = undefined;
      hear(note);
    } catch (error) {
      options.onFailure(error);
      isRefused = CombinedGraphQLErrors.is(error);
      if (isRefused) texts.waitingSave = undefined;
    }
    rest();
    if (texts.waitingSave) return goOnIn(texts.editorText === text.body ? RETRY_MS : PAUSE_MS);
    if (isRefused) await takeIn();
    // What the server refuses is sent again once it says something else.
    if (!isRefused || texts.editorText !== text.sent.body) await goOn();
  }

  /** Takes in what has arrived, then saves; while somebody types, the pause after it does. */
  async function goOn(): Promise<void> {
    await takeIn();
    if (texts?.waitingSave || !timer) await saveNow();
  }

  return {
    update(next: NoteSyncOptions): void {
      options = next;
    },
    read(text: NoteText): void {
      hear(text);
      if (step === 'resting') void goOn();
    },
    /** For an editor that had to start anew. */
    async showAgain(): Promise<void> {
      const shown = texts && (await options.show(texts.editorText));
      if (texts && shown) texts.editorText = shown;
    },
    type(body: string): void {
      if (!texts) return;
      texts.editorText = body;
      goOnIn(PAUSE_MS);
      void takeIn();
    },
    saveNow,
    /** When the editor closes. Gives what the server may not have yet. */
    end(): UnsavedText | undefined {
      const text = unsavedText();
      options.keep(text);
      step = 'closed';
      stopTimer();
      return text;
    },
  };
}

export type NoteSync = ReturnType<typeof createNoteSync>;
