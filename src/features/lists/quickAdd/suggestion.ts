/** A name offered while somebody types. */
export interface Suggestion {
  name: string;
  /** Also the section of the new item. */
  category: string;
  objectID: string;
}

export interface SuggestionSource {
  search: (text: string) => Promise<{ hits: Suggestion[] } | undefined>;
}
