import { useState } from 'react';

import { logger } from '@/common/logger/logger';
import { StringCacheMap } from '@/common/text/StringCacheMap';
import { useDebounceFn } from '@/plinth/fields/useDebounceFn';

import type { AddressSuggestion } from './AddressSuggestion';

interface SearchState {
  searchString: string;
  suggestions: readonly AddressSuggestion[];
  /** A search for the text is due or runs. */
  loading: boolean;
  /** The search for the text failed. */
  error?: unknown;
}

/** Shorter texts fit nearly every address. */
export const SHORTEST_SEARCH = 3;
const REMEMBERED_SEARCHES = 10;

const nothing: SearchState = { searchString: '', suggestions: [], loading: false };
const log = logger.extend('useAddressAutocomplete');

/** Suggests addresses while a customer types one, once they pause. A text that was searched before needs no request. */
export function useAddressAutocomplete(findAddresses: (text: string) => Promise<AddressSuggestion[]>) {
  const [state, setState] = useState(nothing);
  const [answers] = useState(() => new StringCacheMap<readonly AddressSuggestion[]>(REMEMBERED_SEARCHES));
  const { searchString, suggestions, loading, error } = state;

  const showAnswer = (text: string, answer: Pick<SearchState, 'suggestions' | 'error'>) =>
    setState((newest) => (newest.searchString === text ? { searchString: text, loading: false, ...answer } : newest));

  const searchAfterPause = useDebounceFn(async (text: string) => {
    if (text !== searchString) return;
    try {
      const found = await findAddresses(text);
      answers.set(text, found);
      showAnswer(text, { suggestions: found });
    } catch (failure) {
      log.error(failure);
      showAnswer(text, { suggestions: [], error: failure });
    }
  });

  function setSearchString(text: string): void {
    const known = answers.get(text);
    const isSearched = !known && text.trim().length >= SHORTEST_SEARCH;
    setState({ searchString: text, suggestions: known ?? [], loading: isSearched });
    if (isSearched) searchAfterPause(text);
  }

  return {
    searchString,
    suggestions,
    loading,
    error,
    noResults: !loading && !error && searchString.length >= SHORTEST_SEARCH && suggestions.length === 0,
    setSearchString,
    clearAutoCompleteResults: () => setState(nothing),
  };
}
