import { type Ref, useImperativeHandle, useState } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { openSupportMailToFromSearchFeedback } from '@/core/reporting/support';
import { emitEvent } from '@/core/state/eventBus';
import { afterPause } from '@/core/timing/throttle';
import { Button } from '@/design/buttons/Button';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { FilterOptions } from './FilterOptions';
import { SearchResultItemWrapper } from './rows/SearchResultItemWrapper';
import { SearchHistory } from './SearchHistory';
import { MIN_CHAR_FOR_SEARCH } from './searchHistory';
import { type SearchResult, typeKeyOf, useSearch } from './useSearch';

const PAUSE_MS = 300;

export interface SearchResultsHandle {
  setSearchText: (text: string) => void;
}

interface SearchResultsProps {
  /** What was typed before no longer counts. */
  onPressHistory: () => void;
  ref: Ref<SearchResultsHandle>;
}

/** Things of different types may share an id. */
const keyOf = (result: SearchResult) =>
  [result.__typename, result.id, result.__typename === 'ListItem' ? result.key : ''].join(' ');

/** What was found, or what was looked for earlier. */
export function SearchResults({ onPressHistory, ref }: SearchResultsProps) {
  const [term, setTerm] = useState('');
  const [selected, setSelected] = useState<readonly string[]>([]);
  const [setSearchText] = useState(() => afterPause(setTerm, PAUSE_MS));
  useImperativeHandle(ref, () => ({ setSearchText }), [setSearchText]);

  const isSearchable = term.length >= MIN_CHAR_FOR_SEARCH;
  const { allSearchResults, filteredSearchResults, loading } = useSearch({
    term,
    filterOptions: selected,
    skip: !isSearchable,
  });

  const repeat = (entry: string) => () => {
    onPressHistory();
    setSearchText.cancel();
    setTerm(entry);
    Analytics.track('tap_previous_search', { input: entry });
    emitEvent('updateSearchFieldValue', entry);
  };
  const select = ([first, ...others]: readonly string[]) => {
    if (!first) setSelected([]);
    else if (selected.includes(first))
      setSelected(selected.filter((type) => type !== first && !others.includes(type)));
    else setSelected([...selected, first, ...others]);
  };

  if (!isSearchable) return <SearchHistory onPressSuggestion={repeat} />;
  return (
    <>
      <FilterOptions
        selectedFilterOptions={selected}
        availableFilterOptions={allSearchResults.flatMap((result) => typeKeyOf(result) ?? [])}
        onPressFilterOption={select}
      />
      <FlatList
        data={filteredSearchResults}
        keyExtractor={keyOf}
        renderItem={({ item }) => <SearchResultItemWrapper result={item} />}
        ListEmptyComponent={loading ? <ActivityIndicator size="large" padding="xl" /> : undefined}
        ListFooterComponent={FeedbackFooter}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
      />
    </>
  );
}

const FeedbackFooter = () => (
  <Button variant="default" width="100%" padding="l" onPress={openSupportMailToFromSearchFeedback}>
    <Box alignItems="center">
      <Text textAlign="center">Not seeing what you're looking for?</Text>
      <Text textAlign="center" color="ctaPrimaryText">
        Give feedback
      </Text>
    </Box>
  </Button>
);
