import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logger } from '@/common/logger/logger';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { StringCacheMap } from '@/common/text/StringCacheMap';
import { useReturn } from '@/device/useReturn';
import { useDebounceFn } from '@/plinth/fields/useDebounceFn';
import { getSubstringsByPositions } from '@/plinth/links/getSubstringsByPositions';
import { fetchPredictions } from '@/services/places/fetchPredictions';
import { fetchRadarPredictions } from '@/services/places/fetchRadarPredictions';

import { fetchGooglePlacesAddress } from '../fetchGooglePlacesAddress';
import { getFlat } from '../rules/flats';
import type { AddressToOpen } from '../rules/getAddressStartValues';
import {
  type AddressSuggestion,
  convertRadarAddress,
  getShortDescription,
  type SelectedAddress,
} from './AddressSuggestion';

interface Options {
  /** The address with which the form opens. */
  address?: AddressToOpen;
  isRadarUsed: boolean;
  /** Puts an address into the form. */
  onFound: (address: SelectedAddress) => void;
}

/** The content of the field: a text to search, or an address, which is `awaited` until its details have come. */
type Content = { status: 'searched' | 'failed' } | { status: 'awaited' | 'chosen'; text: string };

const log = logger.extend('useAddressSearch');

async function lookUp(getAddress: AddressSuggestion['getAddress']): Promise<SelectedAddress | undefined> {
  try {
    return await getAddress();
  } catch (error) {
    log.error(error);
  }
}

/** Searches for an address while the customer types, and puts the chosen one into the form. */
export function useAddressSearch({ address, isRadarUsed, onFound }: Options) {
  const autocomplete = useAddressAutocomplete(isRadarUsed ? findRadarAddresses : findGoogleAddresses);
  const { searchString, noResults } = autocomplete;
  const [content, setContent] = useState<Content>(
    address ? { status: 'chosen', text: formatGoogleAddress(address) } : { status: 'searched' },
  );
  const [hasPicked, setHasPicked] = useState(false);
  const latestQuestion = useRef(0);

  const knownText = 'text' in content ? content.text : undefined;
  const isSearching = knownText === undefined;

  /** Asks for an address. The answer is ignored when the customer has typed or picked something else since. */
  async function ask(getAddress: AddressSuggestion['getAddress'], onAnswer: (found?: SelectedAddress) => void) {
    latestQuestion.current += 1;
    const question = latestQuestion.current;
    const found = await lookUp(getAddress);
    if (question === latestQuestion.current) onAnswer(found);
  }

  function choose(found: SelectedAddress): void {
    autocomplete.clearAutoCompleteResults();
    setContent({ status: 'chosen', text: found.formattedAddress });
    onFound(found);
  }

  function search(text: string): void {
    latestQuestion.current += 1;
    setContent({ status: 'searched' });
    autocomplete.setSearchString(text);
  }

  function pick({ text, getAddress }: AddressSuggestion): void {
    setContent({ status: 'awaited', text });
    ask(getAddress, (found) => {
      if (!found) return setContent({ status: 'failed' });
      choose(found);
      setHasPicked(true);
    });
  }

  // Places change their names and zip codes, so a saved address is read again. A less complete answer isn't used.
  const refreshAddress = useEffectEvent(() => {
    const placeId = address?.googlePlaceId;
    if (!placeId || isRadarUsed) return;
    const getAddress = () => fetchGooglePlacesAddress({ placeId, apiKey: getEnvVars().GOOGLE_API_KEY });
    ask(getAddress, (found) => {
      if (found?.zipCode && !found.isStreetIncomplete) choose(found);
    });
  });
  useEffect(() => refreshAddress(), []);

  return {
    text: knownText ?? searchString,
    suggestions: autocomplete.suggestions,
    loading: autocomplete.loading,
    hasFailed: content.status === 'failed' || Boolean(autocomplete.error),
    noResults: isSearching && noResults,
    isListOpen: isSearching && searchString.length >= SHORTEST_SEARCH && !noResults,
    /** When the customer empties the field, a saved address stays chosen, unless they have picked another one since. */
    isPlaceChosen:
      content.status === 'chosen' || (isSearching && searchString === '' && Boolean(address?.id) && !hasPicked),
    search,
    /** Searches when the customer presses Enter. The text of a chosen address needs no search. */
    submit: (text: string) => isSearching && search(text),
    pick,
  };
}

async function findRadarAddresses(query: string): Promise<AddressSuggestion[]> {
  const apiKey = getEnvVars().RADAR_SDK_KEY;
  const { addresses } = await fetchRadarPredictions({ query, apiKey });
  return addresses.map((address) => ({
    id: address.formattedAddress,
    text: address.formattedAddress,
    getAddress() {
      const found = convertRadarAddress(address);
      return { ...found, secondaryStreet: getFlat(found) };
    },
  }));
}

async function findGoogleAddresses(input: string): Promise<AddressSuggestion[]> {
  const apiKey = getEnvVars().GOOGLE_API_KEY;
  const { predictions } = await fetchPredictions({ input, apiKey });
  // A prediction without a place id can't be looked up.
  return predictions
    .filter(({ place_id }) => place_id)
    .map((prediction) => {
      const placeId = prediction.place_id;
      const text = getShortDescription(prediction);
      return {
        id: placeId,
        text,
        highlights: getSubstringsByPositions(text, prediction.matched_substrings),
        async getAddress() {
          const found = await fetchGooglePlacesAddress({ placeId, apiKey });
          // Google's places are houses, so only the suggestion's text names the flat.
          return { ...found, secondaryStreet: getFlat({ ...found, formattedAddress: text }) };
        },
      };
    });
}

interface SearchState {
  searchString: string;
  suggestions: readonly AddressSuggestion[];
  /** Whether a search for the text is running or about to start. */
  loading: boolean;
  /** The search for the text failed. */
  error?: unknown;
}

/** Shorter texts fit nearly every address. */
const SHORTEST_SEARCH = 3;

const REMEMBERED_SEARCHES = 10;

const nothing: SearchState = { searchString: '', suggestions: [], loading: false };

const autocompleteLog = logger.extend('useAddressAutocomplete');

/** Suggests addresses once a customer pauses while typing. The results of earlier texts are kept. */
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
      autocompleteLog.error(failure);
      showAnswer(text, { suggestions: [], error: failure });
    }
  });

  function setSearchString(text: string): void {
    const known = answers.get(text);
    const isSearched = !known && text.trim().length >= SHORTEST_SEARCH;
    setState({ searchString: text, suggestions: known ?? [], loading: isSearched });
    if (isSearched) searchAfterPause(text);
  }

  // The customer needn't type the text again.
  useReturn(() => {
    if (error) setSearchString(searchString);
  });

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
