import { isNode, withUsualNames } from './schemaNode';

/** A text, up to the quote that ends it; a comment; a comma too many; a value left out; a blank that JSON doesn't know. */
const TOKENS =
  /"((?:[^"\\]|\\[\s\S]|"(?!\s*[,:}\]]))*)(?:"|$)|\/\*[\s\S]*?(?:\*\/|$)|\/\/.*|,(?=\s*[,}\]])|:(?=\s*[,}])|\xa0/g;

/** Leaves an escape that JSON knows, and makes one of a raw quote or line break. */
const escapePart = (part: string): string =>
  /^\\["\\/bfnrtu]/.test(part) ? part : JSON.stringify(part.slice(-1)).slice(1, -1);

function mend(text: string): string {
  const data = text.replace(/<!\[CDATA\[|\]\]>/g, '');
  const end = Math.max(data.lastIndexOf('}'), data.lastIndexOf(']')) + 1;
  return data.slice(Math.max(data.search(/[[{]/), 0), end).replace(TOKENS, (token, words?: string) => {
    if (words !== undefined) return `"${words.replace(/\\.|["\p{Cc}]/gsu, escapePart)}"`;
    return token === ':' ? ':null' : '';
  });
}

function readEntry(_key: string, value: unknown): unknown {
  if (!isNode(value)) return value;
  const names = Object.keys(value);
  // Some sites number the entries of a list that has lost one: {"0": …, "2": …}.
  const isList = names.length > 0 && names.every((name) => /^\d+$/.test(name));
  return isList ? Object.values(value) : withUsualNames(value);
}

/** Reads the data of a page, also as people write them by hand. */
export function parsePageData(text: string): unknown {
  try {
    return JSON.parse(text, readEntry);
  } catch {
    return JSON.parse(mend(text), readEntry);
  }
}
