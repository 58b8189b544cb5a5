import { tellFailure } from '@/core/data/changes';
import { joinChannel } from '@/core/data/pusherLink';
import { sendError } from '@/core/reporting/crashReporter';
import { ChatRefusal, chatRequest } from './chatRequest';
import { chatReads, chatTasks } from './chatTasks';
import type { Changes, ChatMessage, ChatPerson, ChatRecord, Draft, Page, ReactionKind } from './chatTypes';
import { type Known, listOf, mergeMessages, type Task, UNNUMBERED, withTasks } from './mergeMessages';
import { Typists } from './Typists';

const TYPING_PAUSE_MS = 3000;

type Work<T extends Task['kind']> = Omit<Extract<Task, { kind: T }>, 'chatId' | 'messageId'>;

/** The chat of one folder, as far as it is loaded. */
export class Chat {
  readonly id: string;
  readonly #personId: string;
  readonly #listeners = new Set<() => void>();
  readonly #typists = new Typists(() => this.#tell());
  #people: ReadonlyMap<string, ChatPerson> = new Map();
  #read: Record<string, number> = {};
  #known: Known = new Map();
  /** All that has happened up to this number is known. */
  #seen = 0;
  /** The last change that anything was heard of. */
  #heard = 0;
  /** Something may have happened since the server was last asked. */
  #isBehind = false;
  /** Where the loaded part of the main list and of each thread begins. */
  #lists = new Map<string | null, { oldest: number; hasOlder: boolean }>();
  #loading = new Map<string | null, Promise<void>>();
  /** What screens have asked for since the last change. */
  #views = new Map<string, unknown>();
  #watchers = 0;
  #leave: (() => void) | undefined;
  #typedAt = 0;
  #wantedRead: number;
  /** The newest message that was on screen, of the chat itself and of each thread. */
  #shownUpTo = new Map<string | null, number>();

  constructor(record: ChatRecord, personId: string) {
    this.id = record.id;
    this.#personId = personId;
    this.#wantedRead = chatReads.all().find(({ id }) => id === this.id)?.input.number ?? 0;
    this.#keep(record);
    if (record.latest) this.#takePage(null, record.latest);
  }

  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  /** The loaded messages of the chat, or the replies to one of them; those on their way stand last. */
  messages = (thread: string | null = null): readonly ChatMessage[] =>
    this.#view(`messages ${thread}`, () => {
      const oldest = this.#lists.get(thread)?.oldest ?? UNNUMBERED;
      return listOf(this.#shown(), thread, oldest);
    });

  message = (id: string): ChatMessage | undefined => this.#shown().get(id);

  people = (): ReadonlyMap<string, ChatPerson> => this.#people;

  /** How far each member has read. */
  read = (): Record<string, number> => this.#read;

  typists = (): readonly ChatPerson[] =>
    this.#view('typists', () => this.#typists.ids().flatMap((id) => this.#people.get(id) ?? []));

  /** The first messages of the threads in which others have written something unread. */
  threadsWithNews = (): readonly ChatMessage[] =>
    this.#view('news', () => {
      const threads = new Set(this.#newReplies().map(({ thread }) => thread));
      return [...threads].flatMap((id) => this.message(id ?? '') ?? []);
    });

  isLoaded = (thread: string | null = null): boolean => this.#lists.has(thread);

  /** Joins the chat's channel and catches up with what has happened meanwhile. */
  watch(): void {
    this.#watchers += 1;
    if (this.#watchers > 1) return;
    this.#leave = joinChannel(`private-chat-${this.id}`, () => void this.catchUp(), {
      message: (message: ChatMessage) => this.#hear(message),
      read: ({ personId, number }: { personId: string; number: number }) => {
        if (!this.#people.has(personId)) this.#readPeople();
        this.#takeRead({ [personId]: number });
        this.#tell();
      },
      typing: ({ personId }: { personId: string }) => {
        if (personId !== this.#personId) this.#typists.add(personId);
      },
    });
    if (this.#isBehind || !this.isLoaded()) this.catchUp();
  }

  stopWatching(): void {
    this.#watchers = Math.max(0, this.#watchers - 1);
    if (this.#watchers > 0) return;
    this.#leave?.();
    this.#leave = undefined;
    this.#isBehind = true;
  }

  get isWatched(): boolean {
    return this.#watchers > 0;
  }

  /** Leaves the channel for good and forgets what is loaded. */
  drop(): void {
    this.#watchers = 0;
    this.stopWatching();
    this.#typists.clear();
    this.#known = new Map();
    this.#lists = new Map();
    this.#shownUpTo = new Map();
    this.#seen = 0;
    this.#heard = 0;
    this.#tell();
  }

  /** Asks for whatever was sent or changed since the last time. */
  async catchUp(): Promise<void> {
    if (!this.#lists.has(null)) {
      const isOnItsWay = this.#loading.has(null);
      await this.loadOlder();
      // An answer that was on its way already may lack the latest.
      if (!isOnItsWay || !this.#lists.has(null)) return;
    }
    this.#isBehind = true;
    await this.#once('changes', async () => {
      while (this.#isBehind) {
        this.#isBehind = false;
        const changes = await this.#ask<Changes>(`messages?since=${this.#seen}`);
        this.#seen = Math.max(this.#seen, changes.number);
        if (changes.hasMore || this.#seen < this.#heard) this.#isBehind = true;
        this.#keep(changes);
        this.#take(changes.messages);
      }
    });
  }

  /** Loads the newest messages, then always those before the oldest that is known. */
  loadOlder(thread: string | null = null): Promise<void> {
    return this.#once(thread, async () => {
      const list = this.#lists.get(thread);
      if (list && !list.hasOlder) return;
      const query = new URLSearchParams();
      if (thread) query.set('thread', thread);
      if (list) query.set('before', String(list.oldest));
      this.#takePage(thread, await this.#ask<Page>(`messages?${query}`));
    });
  }

  send(messageId: string, { text, attachments = [], thread = null }: Draft): void {
    this.#do(messageId, { kind: 'send', text, attachments, thread, sentAt: new Date().toISOString() });
    this.#typedAt = 0;
  }

  retry(messageId: string): void {
    const letter = chatTasks.all().find(({ id }) => id === messageId);
    if (letter) chatTasks.send(letter.input, messageId);
  }

  edit = (messageId: string, text: string): void => this.#do(messageId, { kind: 'edit', text });

  remove(messageId: string): void {
    const own = chatTasks.all().filter(({ input }) => input.messageId === messageId);
    if (own.some(({ state }) => state === 'refused')) for (const { id } of own) chatTasks.takeBack(id);
    else this.#do(messageId, { kind: 'remove' });
  }

  react = (messageId: string, reaction: ReactionKind, isGiven: boolean): void =>
    this.#do(messageId, { kind: 'react', reaction, isGiven });

  /** The chat, or one of its threads, was on screen up to this message. Replies that nobody has seen stay unread. */
  markRead(number: number, thread: string | null = null): void {
    this.#shownUpTo.set(thread, Math.max(number, this.#shownUpTo.get(thread) ?? 0));
    const unseen = this.#newReplies().map((reply) => reply.number - 1);
    const read = Math.min(Math.max(...this.#shownUpTo.values()), ...unseen);
    if (read <= this.#readUpTo()) return;
    this.#wantedRead = read;
    this.#tell();
    chatReads.send({ chatId: this.id, number: read }, this.id);
  }

  /** Tells the others, every few seconds at most, that the person is writing. */
  typing(): void {
    if (Date.now() - this.#typedAt < TYPING_PAUSE_MS) return;
    this.#typedAt = Date.now();
    chatRequest('POST', `/${this.id}/typing`).catch(() => {});
  }

  /** For the client only: an answer to something that was sent, or news of what waits to be sent. */
  settle(message?: ChatMessage): void {
    if (message) this.#hear(message);
    else this.#tell();
  }

  #readUpTo = (): number => Math.max(this.#wantedRead, this.#read[this.#personId] ?? 0);

  /** What others have replied and the person hasn't seen. */
  #newReplies(): ChatMessage[] {
    const read = this.#readUpTo();
    return [...this.#known.values()].filter(
      ({ thread, number, personId, deleted }) =>
        thread !== null &&
        number > Math.max(read, this.#shownUpTo.get(thread) ?? 0) &&
        personId !== this.#personId &&
        !deleted,
    );
  }

  #do(messageId: string, work: Work<'send'> | Work<'edit'> | Work<'remove'> | Work<'react'>): void {
    const task = { ...work, chatId: this.id, messageId } as Task;
    chatTasks.send(task, work.kind === 'send' ? messageId : undefined);
  }

  #ask = <Answer>(path: string) => chatRequest<Answer>('GET', `/${this.id}/${path}`);

  /** Who asks for the same again meanwhile, gets the same answer. */
  #once(key: string | null, load: () => Promise<void>): Promise<void> {
    const running = this.#loading.get(key);
    if (running) return running;
    const loading = load()
      .catch((error) => {
        // The connection's end is no news, and the chat catches up with everything later.
        if (error instanceof ChatRefusal) sendError(error);
        else tellFailure();
      })
      .finally(() => this.#loading.delete(key));
    this.#loading.set(key, loading);
    return loading;
  }

  #hear(message: ChatMessage): void {
    this.#heard = Math.max(this.#heard, message.change);
    if (message.personId) this.#typists.remove(message.personId);
    if (message.change === this.#seen + 1) this.#seen = message.change;
    // Something in between is missing.
    else if (message.change > this.#seen && this.#lists.has(null)) this.catchUp();
    this.#take([message]);
  }

  #takePage(thread: string | null, { messages, news, hasOlder, number }: Page): void {
    const oldest = hasOlder ? (messages[0]?.number ?? 0) : 0;
    this.#lists.set(thread, { oldest, hasOlder });
    if (this.#seen === 0) this.#seen = number;
    this.#take([...messages, ...news]);
  }

  #take(messages: readonly ChatMessage[]): void {
    this.#known = mergeMessages(this.#known, messages);
    const isNewcomer = ({ personId }: ChatMessage) => personId && !this.#people.has(personId);
    if (messages.some(isNewcomer)) this.#readPeople();
    this.#tell();
  }

  /** Nobody unreads anything, whichever answer comes last. */
  #takeRead(read: ChatRecord['read']): void {
    const further = Object.entries(read).filter(([id, number]) => number > (this.#read[id] ?? 0));
    this.#read = { ...this.#read, ...Object.fromEntries(further) };
  }

  #readPeople = () =>
    this.#once('people', async () => {
      const [record] = await chatRequest<ChatRecord[]>('GET', `?ids=${this.id}`);
      if (record) this.#keep(record);
    });

  #keep({ people, read }: Pick<ChatRecord, 'people' | 'read'>): void {
    this.#people = new Map(people.map((person) => [person.id, person]));
    this.#takeRead(read);
    this.#tell();
  }

  #shown = (): Known =>
    this.#view('all', () => {
      const own = chatTasks.all().filter(({ input }) => input.chatId === this.id);
      const tasks = own.map(({ input, refusal }) => ({ ...input, refusal }) as Task);
      return withTasks(this.#known, tasks, this.#personId);
    });

  #view<T>(name: string, make: () => T): T {
    if (!this.#views.has(name)) this.#views.set(name, make());
    return this.#views.get(name) as T;
  }

  #tell(): void {
    this.#views.clear();
    for (const listener of this.#listeners) listener();
  }
}
