import { useState } from 'react';

import { useDebounceFn } from '@/plinth/fields/useDebounceFn';
import { fetchPredictions, type GooglePrediction } from '@/services/places/fetchPredictions';

interface SearchState {
  searchString: string;
  predictions: GooglePrediction[];
  loading: boolean;
  error?: unknown;
  /** Nothing was found for the text. */
  noResults: boolean;
}

/** Shorter texts fit nearly every address. */
const SHORTEST_SEARCH = 3;

const nothing: SearchState = { searchString: '', predictions: [], loading: false, noResults: false };

async function search(input: string, apiKey?: string): Promise<Partial<SearchState>> {
  try {
    const { predictions } = await fetchPredictions({ input, apiKey });
    return { predictions, noResults: predictions.length === 0 };
  } catch (error) {
    return { predictions: [], error };
  }
}

/** Suggests street addresses while a guest types one, once they pause. */
export function usePlacesAutocomplete({ apiKey }: { apiKey?: string }) {
  const [state, setState] = useState(nothing);

  const searchAfterPause = useDebounceFn(async (text: string) => {
    const answer = await search(text, apiKey);
    setState((newest) => (newest.searchString === text ? { ...newest, ...answer, loading: false } : newest));
  });

  function setSearchString(searchString: string): void {
    const loading = searchString.trim().length >= SHORTEST_SEARCH;
    setState(({ predictions }) => ({ ...nothing, searchString, loading, predictions: loading ? predictions : [] }));
    if (loading) searchAfterPause(searchString);
  }

  return { ...state, setSearchString, clearAutoCompleteResults: () => setState(nothing) };
}
