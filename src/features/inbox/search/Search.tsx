import { createRef, useState } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { throttle } from '@/core/timing/throttle';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { SearchBar } from './SearchBar';
import { SearchResults, type SearchResultsHandle } from './SearchResults';

const PAUSE_MS = 300;

/** Hands on what is typed, not every letter. */
function createTyping() {
  const results = createRef<SearchResultsHandle>();
  let isTracked = false;
  const change = throttle((text: string) => {
    results.current?.setSearchText(text);
    if (!isTracked) Analytics.track('submit_search_query');
    isTracked = true;
  }, PAUSE_MS);
  return { results, change };
}

/** Finds folders, tools and what is in them. */
export function Search() {
  const [{ results, change }] = useState(createTyping);
  return (
    <SafeAreaView>
      <SearchBar onChangeText={change} />
      <SearchResults ref={results} onPressHistory={change.cancel} />
    </SafeAreaView>
  );
}
