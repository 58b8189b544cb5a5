// Everything that people have typed or done and that the server hasn't got yet. It is stored, and all tabs share it.
import { deleteItemSync, generateStorageKey, getItemSync, setItemSync } from '@/core/state/storage';
import { keepPage } from '@/platform/history/keepPage';
import { allKeys } from '@/platform/storage/keyValueStore';
import { watchStored } from '@/platform/storage/watchStored';
import { writeSoon } from '@/platform/storage/writeSoon';

export interface Letter<Input = unknown> {
  /** Also its retry key: the server makes one thing of it, however often it arrives. */
  id: string;
  kind: string;
  /** What has the same goes out in order, one after the other. */
  lane: string;
  /** Grows in the order of typing. */
  place: number;
  input: Input;
  /** Only typed so far; handed over; or back, for the person to decide. */
  state: 'draft' | 'waiting' | 'refused';
  /** In which a draft was typed last. */
  page?: string | undefined;
  /** Why the server won't take it. */
  refusal?: string;
  /** Whether a try got no answer. */
  hasFailed?: boolean;
  /** It fails although the line works: what is behind it waits in vain. */
  isStuck?: boolean;
}

type Name = Pick<Letter, 'kind' | 'id'>;

/** The letters of the person who was signed in last, by the key under which each is stored. */
let letters = new Map<string, Letter>();
/** With which their keys begin. */
let owner = '';
/** Keys whose letters are still to be written, or for which the store had no room. */
const unstored = new Set<string>();
/** The letters of a kind in order, until one of them changes. */
const lists = new Map<string, readonly Letter[]>();
/** Who hears of changes, by kind. */
const readers = new Map<string, Set<() => void>>();

const keyOf = ({ kind, id }: Name) => generateStorageKey(`outbox/${kind}/${id}`);

/** One that can't be read holds up no other. */
function parse(text: string | undefined): Letter | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch (error) {
    console.warn('Something unsent is unreadable', error);
    return undefined;
  }
}

/** Reads the letters anew when somebody else has signed in. */
function own(): Map<string, Letter> {
  const current = generateStorageKey('outbox/');
  if (owner === current) return letters;
  owner = current;
  letters = new Map();
  lists.clear();
  for (const key of allKeys().filter((key) => key.startsWith(owner))) {
    const letter = parse(getItemSync(key, false));
    if (letter) letters.set(key, letter);
  }
  return letters;
}

export function currentOwner(): string {
  own();
  return owner;
}

export const allLetters = (): Letter[] => [...own().values()];

export const inOrder = (some: readonly Letter[]): Letter[] => [...some].sort((a, b) => a.place - b.place);

/** In the order of typing. The same list as before, unless something has changed. */
export function lettersOf(kind: string): readonly Letter[] {
  const all = allLetters();
  if (!lists.has(kind)) lists.set(kind, inOrder(all.filter((letter) => letter.kind === kind)));
  return lists.get(kind) ?? [];
}

export function subscribeTo(kind: string, reader: () => void): () => void {
  const others = readers.get(kind) ?? new Set();
  readers.set(kind, others.add(reader));
  return () => void others.delete(reader);
}

function show(key: string, letter: Letter | undefined): void {
  const known = own();
  const kind = (letter ?? known.get(key))?.kind ?? '';
  if (letter) known.set(key, letter);
  else known.delete(key);
  lists.delete(kind);
  for (const reader of [...(readers.get(kind) ?? [])]) reader();
}

function readAgain(key: string): void {
  if (unstored.has(key)) return;
  const text = getItemSync(key, false);
  if (text !== JSON.stringify(own().get(key))) show(key, parse(text));
}

/** As it is by now: another tab may have changed or sent it. */
export function latest(name: Name): Letter | undefined {
  const key = keyOf(name);
  readAgain(key);
  return own().get(key);
}

let letPageGo = () => {};

function write(key: string, letter: Letter | undefined): void {
  unstored.delete(key);
  try {
    if (letter) setItemSync(key, JSON.stringify(letter), false);
    else deleteItemSync(key, false);
  } catch (error) {
    unstored.add(key);
    console.warn('What is unsent is kept in memory only', error);
  }
  letPageGo();
  letPageGo = unstored.size > 0 ? keepPage() : () => {};
}

/** What takes back the last write of a draft, by key. */
const writes = new Map<string, () => void>();

function store(key: string, letter: Letter | undefined): void {
  writes.get(key)?.();
  writes.delete(key);
  if (letter?.state === 'draft') {
    unstored.add(key);
    const cancel = writeSoon(() => write(key, letter));
    writes.set(key, cancel);
  } else write(key, letter);
  show(key, letter);
}

/** Whether it outlives the app. */
export const isStored = (name: Name): boolean => !unstored.has(keyOf(name));

export const storeLetter = (letter: Letter): void => store(keyOf(letter), letter);
export const removeLetter = (name: Name): void => store(keyOf(name), undefined);

/** What found no room: somebody may have made some. */
export function storeAgain(): void {
  const known = own();
  for (const key of [...unstored]) if (key.startsWith(owner)) store(key, known.get(key));
}

watchStored((key) => {
  if (key.startsWith(currentOwner())) readAgain(key);
});
