/** The terms of a filter text such as "status:pending,complete sort:due_date -discussion_id:". */
export class Filter {
  readonly #terms = new Map<string, string>();
  /** What stands after "search:", blanks and colons included. */
  readonly search: string;

  constructor(text: string | null | undefined) {
    const [terms = '', ...search] = (text ?? '').split(/(?:^|\s)search:/);
    this.search = decode(search.join(' search:')).trim();
    for (const term of terms.split(/\s+/)) {
      const colon = term.indexOf(':');
      if (colon > 0) this.#terms.set(term.slice(0, colon), term.slice(colon + 1));
    }
  }

  /** The same filter with these keys alone. */
  only(keys: readonly string[]): Filter {
    return new Filter(keys.map((key) => `${key}:${this.text(key) ?? ''}`).join(' '));
  }

  /** The value of a key; an empty value counts as none, since it holds for everything. */
  text(key: string): string | undefined {
    return this.#terms.get(key) || undefined;
  }

  list(key: string): string[] | undefined {
    return this.text(key)?.split(',').filter(Boolean);
  }

  flag(key: string): boolean | undefined {
    const value = this.text(key);
    return value === undefined ? undefined : value === 'true';
  }

  /** A date with what it is compared by: "2024-05-03", ">=2024-05-03", "<=2024-05-03". */
  date(key: string): { compare: '=' | '>=' | '<='; day: string } | undefined {
    const match = /^(>=|<=)?(\d{4}-\d{2}-\d{2})$/.exec(this.text(key) ?? '');
    return match
      ? { compare: (match[1] as '>=' | '<=' | undefined) ?? '=', day: match[2] as string }
      : undefined;
  }
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
