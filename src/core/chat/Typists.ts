const SHOWN_MS = 5000;

/** Who is writing: each of them until the message comes, or for a few seconds. */
export class Typists {
  readonly #timers = new Map<string, ReturnType<typeof setTimeout>>();
  readonly #changed: () => void;

  constructor(changed: () => void) {
    this.#changed = changed;
  }

  ids = (): string[] => [...this.#timers.keys()];

  add(id: string): void {
    this.remove(id);
    const end = () => {
      this.remove(id);
      this.#changed();
    };
    this.#timers.set(id, setTimeout(end, SHOWN_MS));
    this.#changed();
  }

  remove(id: string): void {
    clearTimeout(this.#timers.get(id));
    this.#timers.delete(id);
  }

  clear(): void {
    for (const id of this.ids()) this.remove(id);
  }
}
