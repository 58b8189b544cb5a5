import { useEffectEvent, useRef, useState } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { debounce } from '@/core/timing/debounce';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { startCase } from './startCase';
import type { Suggestion } from './suggestion';
import { useListAutocomplete } from './useListAutocomplete';
import { useShoppingListAutocomplete } from './useShoppingListAutocomplete';

const SEARCH_PAUSE_MS = 300;
const none: readonly Suggestion[] = [];

/** What is offered under the add field of a list. */
export function useSuggestions(listType: ListTypeEnum, discussionId: string | undefined) {
  const known = useListAutocomplete(listType, discussionId);
  const catalogue = useShoppingListAutocomplete();
  const [suggestions, setSuggestions] = useState(none);
  /** A search may still be running when the field is emptied: its result must not come up. */
  const isAborted = useRef(false);
  const typed = useRef('');

  const search = useEffectEvent(async (text: string) => {
    const isShopping = listType === 'ShoppingList';
    try {
      const result = await (isShopping ? catalogue : known).search(text);
      const isLate = isAborted.current || text !== typed.current;
      isAborted.current = false;
      if (isLate) return;
      const hits = result?.hits ?? none;
      setSuggestions(isShopping ? hits.map((hit) => ({ ...hit, name: startCase(hit.name) })) : hits);
    } catch (error) {
      console.log(JSON.stringify(error));
      sendError(error);
    }
  });
  const [searchSoon] = useState(() => debounce((text: string) => void search(text), SEARCH_PAUSE_MS));

  return {
    suggestions,
    suggestFor(text: string) {
      typed.current = text;
      searchSoon(text);
    },
    clearSuggestions() {
      typed.current = '';
      isAborted.current = true;
      setSuggestions(none);
    },
  };
}
