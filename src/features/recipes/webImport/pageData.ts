/** A text, up to the quote that ends it; a comment; a comma that nothing follows. */
const TOKENS = /"((?:[^"\\]|\\[\s\S]|"(?!\s*[,:}\]]))*)(?:"|$)|\/\*[\s\S]*?(?:\*\/|$)|\/\/.*|,(?=\s*[}\]])/g;

/** Leaves an escape that JSON knows, and makes one of a raw quote or line break. */
const escapePart = (part: string): string =>
  /^\\["\\/bfnrtu]/.test(part) ? part : JSON.stringify(part.slice(-1)).slice(1, -1);

function mend(text: string): string {
  const data = text.replace(/<!\[CDATA\[|\]\]>/g, '');
  const end = Math.max(data.lastIndexOf('}'), data.lastIndexOf(']')) + 1;
  return data
    .slice(Math.max(data.search(/[[{]/), 0), end)
    .replace(TOKENS, (_, words?: string) =>
      words === undefined ? '' : `"${words.replace(/\\.|["\p{Cc}]/gsu, escapePart)}"`,
    );
}

/** Reads the data of a page, also as people write them by hand. */
export function parsePageData(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return JSON.parse(mend(text));
  }
}
