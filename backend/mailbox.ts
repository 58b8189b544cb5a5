export interface Letter {
  to: string;
  subject: string;
  code?: string;
  link?: string;
  sentAt: string;
}

const MAX_LETTERS = 20;

/** Letters don't leave this computer: the newest can be read on a page, and in the terminal. */
export class Mailbox {
  letters: readonly Letter[] = [];
  readonly #print: boolean;

  constructor(print: boolean) {
    this.#print = print;
  }

  send(letter: Letter): void {
    this.letters = [letter, ...this.letters].slice(0, MAX_LETTERS);
    this.print(letter);
  }

  /** In the terminal alone. */
  print({ to, subject, code, link }: Omit<Letter, 'sentAt'>): void {
    // What people have written can't pretend to be a line of its own.
    if (this.#print) console.log(`Letter to ${to}: ${subject} ${code ?? link}`.replace(/\p{Cc}+/gu, ' '));
  }
}
