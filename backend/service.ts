import type { Change, Context, Work } from './context.ts';
import type { Files } from './files/files.ts';
import type { Mailbox } from './mailbox.ts';
import { addressForOthers } from './networkAddress.ts';
import type { WeatherSource } from './proxy/weatherSource.ts';
import type { Person } from './records.ts';
import { Store } from './storage/store.ts';

interface Parts {
  file: string;
  files: Files;
  now: () => Date;
  demo: boolean;
  mailbox: Mailbox;
  weather?: WeatherSource | undefined;
  /** Reachable from other devices too. */
  open?: boolean | undefined;
}

/** Hears what has changed, and on which socket the app that did it listens: its answer tells that app as much. */
type Publish = (changes: Change[], socketId?: string) => void;

/** What all parts of the running service share. */
export class Service {
  readonly store: Store;
  readonly files: Files;
  readonly mailbox: Mailbox;
  readonly now: () => Date;
  /** True while the members of the demo family may sign in by a tap. */
  readonly demo: boolean;
  /** Without it weather is made up, and places come from a table. */
  readonly weather: WeatherSource | undefined;
  /** Where this computer reaches the service. */
  url = 'http://localhost';
  readonly #open: boolean;
  readonly #publishers: Publish[] = [];
  /** By the socket of whoever made them, each once. */
  #changes = new Map<string | undefined, Map<string, Change>>();
  #closed = false;

  constructor({ file, files, mailbox, now, demo, weather, open = false }: Parts) {
    this.store = new Store(file);
    this.files = files;
    this.mailbox = mailbox;
    this.now = now;
    this.demo = demo;
    this.weather = weather;
    this.#open = open;
  }

  /** What a request or a piece of later work of this person runs with. Work that nobody waits for names no address. */
  contextFor(person: Person, baseUrl = this.url, chainId?: string, socketId?: string): Context {
    const people = this.store.table('people');
    return {
      store: this.store,
      get viewer() {
        return people.get(person.id) ?? person;
      },
      now: this.now,
      baseUrl,
      linkUrl: this.#open ? addressForOthers(baseUrl) : baseUrl,
      chainId,
      changed: (change) => this.#changed(change, socketId),
      later: (delayMs, work) => this.#later(delayMs, work, person.id, baseUrl),
      post: (letter) => this.mailbox.send(letter),
    };
  }

  /** `publish` gets what has changed, each time the requests at hand are answered. */
  onChanges(publish: Publish): void {
    this.#publishers.push(publish);
  }

  get isClosed(): boolean {
    return this.#closed;
  }

  close(): void {
    this.#closed = true;
    this.store.close();
  }

  #changed(change: Change, socketId?: string): void {
    if (this.#changes.size === 0) setImmediate(() => this.#flush());
    const changes = this.#changes.get(socketId) ?? new Map<string, Change>();
    this.#changes.set(socketId, changes.set(JSON.stringify(change), change));
  }

  #flush(): void {
    const all = [...this.#changes];
    this.#changes.clear();
    try {
      if (this.#closed) return;
      for (const [socketId, changes] of all)
        for (const publish of this.#publishers) publish([...changes.values()], socketId);
    } catch (error) {
      // The apps read anew when they come back to the foreground.
      console.error('A change could not be told:', error);
    }
  }

  #later(delayMs: number, work: Work, personId: string, baseUrl: string): void {
    setTimeout(() => {
      const person = this.#closed ? undefined : this.store.table('people').get(personId);
      if (!person) return;
      try {
        this.store.transaction(() => work(this.contextFor(person, baseUrl)), person);
      } catch (error) {
        console.error('Work that was put off has failed:', error);
      }
    }, delayMs).unref();
  }
}
