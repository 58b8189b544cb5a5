import type { Change, Context, Work } from './context.ts';
import type { Files } from './files.ts';
import type { Mailbox } from './mailbox.ts';
import type { Person } from './records.ts';
import { Store } from './store.ts';

interface Parts {
  file: string;
  files: Files;
  now: () => Date;
  demo: boolean;
  mailbox: Mailbox;
}

/** Work may put off more work. */
const MAX_ROUNDS = 10;

/** What all parts of the running service share. */
export class Service {
  readonly store: Store;
  readonly files: Files;
  readonly mailbox: Mailbox;
  readonly now: () => Date;
  /** True while the members of the demo family may sign in by a tap. */
  readonly demo: boolean;
  #publish: (changes: Change[]) => void = () => {};
  #changes = new Map<string, Change>();
  #waiting = new Set<() => void>();
  #closed = false;

  constructor({ file, files, mailbox, now, demo }: Parts) {
    this.store = new Store(file);
    this.files = files;
    this.mailbox = mailbox;
    this.now = now;
    this.demo = demo;
    this.#forgetLostWork();
  }

  /** What a request or a piece of later work of this person runs with. */
  contextFor(person: Person, baseUrl: string): Context {
    const people = this.store.table('people');
    return {
      store: this.store,
      get viewer() {
        return people.get(person.id) ?? person;
      },
      now: this.now,
      baseUrl,
      changed: (change) => this.#changed(change),
      later: (delayMs, work) => this.#later(delayMs, work, person.id, baseUrl),
      post: (letter) => this.mailbox.send(letter),
    };
  }

  /** `publish` gets what has changed, each time the requests at hand are answered. */
  onChanges(publish: (changes: Change[]) => void): void {
    this.#publish = publish;
  }

  /** Does at once what was put off for later. */
  finishWork(): void {
    for (let round = 0; this.#waiting.size > 0 && round < MAX_ROUNDS; round++)
      for (const run of [...this.#waiting]) run();
  }

  close(): void {
    this.finishWork();
    this.#closed = true;
    this.store.close();
  }

  /** Work that a crash has cut off won't come back, so no tool may seem to wait for it. */
  #forgetLostWork(): void {
    for (const kind of ['lists', 'notes', 'widgets'] as const) {
      const table = this.store.table(kind);
      for (const { id, aiGeneratingAt } of table.all())
        if (aiGeneratingAt) table.update(id, { aiGeneratingAt: null });
    }
  }

  #changed(change: Change): void {
    if (this.#changes.size === 0) setImmediate(() => this.#flush());
    this.#changes.set(JSON.stringify(change), change);
  }

  #flush(): void {
    const changes = [...this.#changes.values()];
    this.#changes.clear();
    if (!this.#closed) this.#publish(changes);
  }

  #later(delayMs: number, work: Work, personId: string, baseUrl: string): void {
    const run = () => {
      clearTimeout(timer);
      this.#waiting.delete(run);
      if (this.#closed) return;
      const person = this.store.table('people').get(personId);
      if (!person) return;
      try {
        this.store.transaction(() => work(this.contextFor(person, baseUrl)));
      } catch (error) {
        console.error('Work that was put off has failed:', error);
      }
    };
    const timer = setTimeout(run, delayMs);
    this.#waiting.add(run);
  }
}
